/*
 * Shows syllabus entries to teachers, to the institute's heads and to students, all from one
 * endpoint. The teacher's list builds its paged request here, the institute's list leaves that to
 * a shared hook and adds filters and an add button, and the student's list hands its work to
 * ClassItemList. Both staff lists draw their rows with staffCard, which opens a pressed entry
 * together with the fields that details makes of it. The student's list passes the same details
 * on, but its row shows the subject's name alone.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { pickLists } from '@/core/choiceRequests';
import { askPage, pagination, staffQuery } from '@/core/pages';
import { adminChoices, headChoices } from '@/core/roleChoices';
import { type SceneParams, scenes } from '@/core/scenes';
import { uploadUrl } from '@/core/settings';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { FilteredList } from '@/ui/FilteredList';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { TimelineCard } from '@/ui/TimelineCard';
import { theme } from '@/ui/theme';
import { useAddButton } from '@/ui/useAddButton';
import { ClassItemList } from '../posts/ClassItemList';
import { type AcademicItemRecord, openItem, semesterOf } from '../posts/items';
import { useInstitutePosts } from '../posts/useInstitutePosts';

/**
 * The teacher's list, the institute's list and the student's list are all given this path, so a
 * change here reaches each of them.
 */
const path = 'api/syllabus/getSyllabus';

/** A syllabus has instructions in place of a description, and at most one file. */
const details = (row: AcademicItemRecord) => ({
  Discription: row.syllabus_instructions,
  Attachments: row.upload_syllabus ? uploadUrl('syllabus_attachment', row.upload_syllabus) : null,
});

/** The card of an entry in the lists of staff. */
const staffCard = (header: string) => (row: AcademicItemRecord) => (
  <TimelineCard
    date={row.created_at}
    lines={[
      ['LISTITEM_TITLE_TEXT', row.title],
      ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
      ['LISTITEM_CLASS_TEXT', row.ClassRef?.class_name],
      ['SEMESTER', semesterOf(row)],
      ['LISTITEM_SECTION_TEXT', row.SectionRef?.section_name],
    ]}
    onPress={() => openItem(header, row, details(row))}
  />
);

/** The syllabus entries that a teacher has published. */
export function SyllabusTeacherListScreen({ title }: { title: string }) {
  // Kept whole as well as taken apart: the filter needs two ids of it, while staffQuery takes all
  // of it.
  const whose = useWhose();
  const { academic_year_id, institute_id } = whose;
  // This list offers no pickers, so the narrower ids go out as constant empty strings beside the
  // year and the institute.
  const nothing = { department_id: '', class_id: '', section_id: '', subject_id: '', shift_id: '' };
  // Only the pagination differs from one page's request to the next; filter and query stay as they
  // are for the same viewer.
  const list = usePagedList(
    (pages) =>
      askPage<AcademicItemRecord>({
        path,
        json: {
          filter: { academic_year_id, institute_id, ...nothing },
          pagination: pagination(pages),
          query: staffQuery(whose),
          search: '',
        },
      }),
    undefined,
  );
  // staffCard takes the title first and returns the row renderer, so the title becomes the header
  // of the entry that a press opens.
  return <PagedRows list={list} renderItem={staffCard(title)} />;
}

/** The syllabus entries of the institute, for a principal, and for an administrator, who starts from a teacher. */
function SyllabusInstituteList(launch: SceneParams['acdsyllabus']) {
  const { role, academic_year_id, institute_id } = useWhose();
  const permission = usePermissions('SYLLABUS');
  const list = useInstitutePosts(path, { filter: { academic_year_id, institute_id } });
  // Adding and seeing hang on separate permissions, SYLLABUS_Create here and SYLLABUS_Show below,
  // so a viewer can have one without the other. The upload scene gets the same parameters with
  // which this list was opened.
  useAddButton(launch, permission.of('SYLLABUS_Create'), () => scenes.open('admSyllabusUpload', launch), list);
  // For SCH_ADMIN the subject is spread in last, so it replaces any subject that adminChoices
  // holds. Every other role gets headChoices.
  return (
    <FilteredList
      list={list}
      choices={role === 'SCH_ADMIN' ? { ...adminChoices, subject: pickLists.subjects } : headChoices}
      permission={permission.of('SYLLABUS_Show')}
      renderItem={staffCard(launch.title)}
    />
  );
}

/**
 * One component under two names: the role read inside it picks the filters, not the name by which
 * it is opened.
 */
export { SyllabusInstituteList as SyllabusAdminListScreen, SyllabusInstituteList as SyllabusPrincipalListScreen };

/** What a student's class learns, by subject. */
export const SyllabusStudentListScreen = ({ title }: { title: string }) => (
  <ClassItemList
    title={title}
    keyword="SYLLABUS"
    path={path}
    details={details}
    renderItem={(row, open) => <SubjectRow name={row.SubjectRef?.subject_name ?? '-'} onPress={open} />}
  />
);

/** All that a student's list says of an entry. */
export const SubjectRow = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <View style={styles.disc}>
      <Icon name="book-open" color="white" size={18} />
    </View>
    <Text style={styles.name}>{name}</Text>
    <Icon name="chevron-right" />
  </Pressable>
);

/**
 * The disc is round because its radius, 19, is half of its side of 38; change them together. The
 * name's flex takes up the free width and so keeps the chevron at the far edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 12,
    marginTop: 10,
    padding: 12,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: theme.line,
    backgroundColor: theme.card,
    boxShadow: '0 1px 3px rgba(0,0,0,0.08)',
  },
  pressed: { opacity: 0.6 },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.main,
  },
  name: { flex: 1, color: theme.main, fontSize: 16, fontWeight: '500' },
});
