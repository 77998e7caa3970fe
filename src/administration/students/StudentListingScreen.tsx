/*
 * Lists the students of an institute, lets the user narrow them by shift, class and section, and
 * replaces a student's photo. The pickers only collect a filter; the list asks again when the
 * search button hands that filter to list.search. Pressing a photo stores the student in chosen,
 * which opens the action sheet, and the entry picked there starts the upload, after which the list
 * is renewed. Pressing a name opens the studentInfo scene with values from the row, and the phone
 * button dials the number.
 */
import { useState } from 'react';
import { Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { shownName } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { tells } from '@/core/pickList';
import { save, useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { withRows } from '@/core/server';
import { noPhoto, uploadUrl } from '@/core/settings';
import { NO_FILTER, useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { type PhotoFrom, pickPhoto } from '@/platform/pickers';
import { ActionSheet } from '@/ui/ActionSheet';
import { FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { Icon } from '@/ui/Icon';
import { ListBand } from '@/ui/ListBand';
import { MainButton } from '@/ui/MainButton';
import { PagedRows } from '@/ui/PagedRows';
import { PersonPhoto } from '@/ui/PersonPhoto';
import { loader } from '@/ui/status';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import type { StudentRecord } from './students';

/** From the shift down: this office knows its students without their streams. */
const lists: ChoiceLists = {
  shift: { ...pickLists.shifts, accepts: withRows, tell: tells.failures },
  class: {
    path: pickLists.classes.path,
    form: ['institute_id', 'shift_id'],
    accepts: withRows,
    tell: tells.nothing,
  },
  section: {
    path: pickLists.batches.path,
    form: ['institute_id', 'class_id'],
    accepts: withRows,
    tell: tells.nothing,
  },
};

/**
 * Gives undefined for a student without a picture. The card passes that on to PersonPhoto, while
 * the studentInfo scene gets the noPhoto address in its place.
 */
const addressOf = ({ student_image }: StudentRecord) =>
  student_image ? uploadUrl('userprofile_images', student_image) : undefined;

export function StudentListingScreen({ title }: { title: string }) {
  const permission = usePermissions('STUDENT_LIST');
  // Students is created inside the callback, so its pickers and list do not start before the gate
  // renders it.
  return <Gate permission={permission.of('STUDENT_LIST_Show')} render={() => <Students title={title} />} />;
}

/** The students of the institute, whose photographs can be replaced. */
function Students({ title }: { title: string }) {
  const whose = useWhose();
  const { institute_id, academic_year_id, role } = whose;
  const choices = useChoices(lists, whose);
  // `by` is the filter last searched with, not the pickers' present state, so later pages match
  // the rows already shown. With only class_id 4 chosen, section_id and shift_id go out as ''.
  // Undefined keys are dropped from JSON and null is kept: semester_id is absent unless
  // by.semesters is set, and then null until one is chosen. For SCH_ADMIN the department_id is
  // left out in the same way.
  const list = usePagedList(
    (pages, by) =>
      askPage<StudentRecord>({
        path: 'api/admissions/students_mobile',
        json: {
          filter: {
            class_id: by.class_id ?? '',
            section_id: by.section_id ?? '',
            gender_id: '',
            shift_id: by.shift_id ?? '',
            semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
          },
          pagination: pagination(pages),
          query: {
            institute_id,
            academic_year_id,
            users_id: whose.user_id,
            department_id: role === 'SCH_ADMIN' ? undefined : whose.departments,
          },
          search: '',
          userRole: role,
        },
      }),
    NO_FILTER,
  );
  // Holds the student whose photo is to be replaced and at the same time decides whether the
  // action sheet is visible; undefined closes it.
  const [chosen, setChosen] = useState<StudentRecord>();
  // One flag for the whole screen: sending feeds the loader at the end of the markup, and run
  // wraps the upload.
  const [sending, run] = useBusy();

  // Takes the student as an argument rather than reading chosen, so closing the sheet, which
  // clears chosen, does not disturb an upload under way.
  const UploadStudentImage = (student: StudentRecord, from: PhotoFrom) =>
    run(async () => {
      const photo = await pickPhoto(from, { quality: 0.5 });
      // No photo was picked: nothing is sent and the list stays as it is.
      if (!photo) return;
      // The file is renamed but keeps its extension, the part after the last dot: 'trip.day.jpg'
      // becomes 'IMG.jpg'. attachments comes from a spread copy, so the picker's own object is not
      // changed. attachments_old names the student's present picture, or is '' if there is none.
      const parts = {
        id: student.id,
        institute_id,
        academic_year_id,
        uploadpath: 'userprofile_images',
        attachments_old: student.student_image ?? '',
        attachments: { ...photo, name: `IMG.${photo.name.split('.').at(-1)}` },
      };
      const saved = await save({ path: 'api/admissions/updateStudentImagefromMobile', parts });
      // The result has three outcomes. null ends here without a message or a renewal, a truthy
      // value reports success and renews, and any other falsy value renews in silence. Testing
      // with !saved would merge the first and the last.
      if (saved === null) return;
      if (saved) ErrorAlert(t('IMAGES_UPLOADED'));
      // Awaited so that the work given to run is not finished until the renewal is. The student is
      // passed along to tell which row has changed.
      await list.renew(student);
    });

  // The order of the sheet's entries matters: the handler gets an index and reads 0 as the camera
  // and anything else as the gallery. A new entry therefore needs a change in onChoose too. The
  // band counts the rows held by the list and, unlike the pickers' filter, follows the last
  // search.
  return (
    <>
      <PagedRows
        list={list}
        showMore
        head={
          <>
            <View style={styles.search}>
              <CascadePickers choices={choices} optional />
              <MainButton text={t('SEARCH_BUTTON_TEXT')} onPress={() => list.search(choices.filter)} />
            </View>
            <ListBand title="LIST_OF_STUDENTS_TEXT" total="Total_Students" count={list.rows.length} />
          </>
        }
        renderItem={(student) => {
          // Built once for the visible text, the two accessibility labels and the scene's Name, so
          // that they agree.
          const name = shownName(student.first_name, student.last_name);
          // The photo and the name are separate buttons: one opens the sheet, the other the
          // details. The `!!` before mobile_no matters, because an empty text or a 0 left as a
          // child of the View would count as bare text, which React Native does not allow outside
          // a Text.
          return (
            <FactCard
              head={
                <View style={styles.head}>
                  <Pressable
                    role="button"
                    aria-label={`Photo of ${name}`}
                    onPress={() => setChosen(student)}
                    style={({ pressed }) => pressed && styles.pressed}
                  >
                    <PersonPhoto address={addressOf(student)} style={styles.photo} />
                    <View style={styles.camera}>
                      <Icon name="camera" size={12} color="white" />
                    </View>
                  </Pressable>
                  <Pressable
                    role="button"
                    style={({ pressed }) => [styles.name, pressed && styles.pressed]}
                    onPress={() =>
                      scenes.open('studentInfo', {
                        title,
                        image: addressOf(student) ?? noPhoto('150x150'),
                        Name: name,
                        rollnumber: student.roll_number,
                        grnumber: student.register_number,
                        classname: student.ClassRef?.class_name,
                        section: student.SectionRef?.section_name,
                        address: student.permanent_address,
                        mobile: student.mobile_no,
                        email: student.email_id,
                      })
                    }
                  >
                    <Text style={styles.words}>{name}</Text>
                  </Pressable>
                  {!!student.mobile_no && (
                    <Pressable
                      role="button"
                      aria-label={`Call ${name}`}
                      style={styles.call}
                      onPress={() => void Linking.openURL(`tel:${student.mobile_no}`)}
                    >
                      <Icon name="phone" />
                    </Pressable>
                  )}
                </View>
              }
              lines={[
                ['ATTENDANCE_ROLLNO_TEXT', student.roll_number],
                ['GR_NO_TEXT', student.register_number],
                ['CLASS_NAME_TEXT', student.ClassRef?.class_name],
                ['SEMESTER', student.SemesterRef?.semester_name],
                ['SECTION_NAME_TEXT', student.SectionRef?.section_name],
                ['EMAIL_ID_TEXT', student.email_id],
                ['INSTITUTE_MOBILE_TEXT', student.mobile_no],
              ]}
            />
          );
        }}
      />
      <ActionSheet
        visible={!!chosen}
        title={t('Choose_File_text')}
        entries={[t('ATTACHEMENT_CAMERA_BUTTON'), t('ATTACHEMENT_GALLERY_BUTTON')]}
        onChoose={(at) => chosen && void UploadStudentImage(chosen, at ? 'gallery' : 'camera')}
        onClose={() => setChosen(undefined)}
      />
      {loader(sending)}
    </>
  );
}

/**
 * The photo's radius is half its side, 28 of 56, which makes it a circle. The camera mark is
 * positioned absolutely and hangs 2 over the lower right corner of the photo's button. The name
 * fills the remaining width and so pushes the call button to the edge.
 */
const styles = StyleSheet.create({
  search: { paddingHorizontal: 17.5, paddingVertical: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  pressed: { opacity: 0.6 },
  photo: { width: 56, height: 56, borderRadius: 28, backgroundColor: theme.line },
  camera: { position: 'absolute', right: -2, bottom: -2, padding: 4, borderRadius: 10, backgroundColor: theme.main },
  name: { flex: 1, minHeight: 44, justifyContent: 'center' },
  words: { color: theme.main, fontSize: 16, fontWeight: '700' },
  call: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
