import { Pressable, StyleSheet, Text, View } from 'react-native';
import { adminChoices, headChoices, pickLists } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import { askPage, pagination } from '@/core/pages';
import { type SceneParams, scenes } from '@/core/scenes';
import { uploadUrl } from '@/core/settings';
import { usePermissions } from '@/core/usePermissions';
import { cardRows, dateBubble } from '@/ui/cardRows';
import { Icon } from '@/ui/Icon';
import { StaffList } from '@/ui/StaffList';
import { theme } from '@/ui/theme';
import { useAddButton } from '@/ui/useAddButton';
import { instituteBody } from '../items/instituteBody';
import { type AcademicItemRecord, itemDetails, semesterOf } from '../items/items';
import { type ReaderLaunch, StudentItemList } from '../items/StudentItemList';

const path = 'api/syllabus/getSyllabus';

const card = (row: AcademicItemRecord) => ({
  ...dateBubble(row.created_at),
  ...cardRows(
    ['LISTITEM_TITLE_TEXT', row.title],
    ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
    ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
    ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
    ['SEMESTER', semesterOf(row)],
  ),
});

/** A syllabus has instructions in place of a description, and at most one file. */
const details = (row: AcademicItemRecord) => ({
  Discription: row.syllabus_instructions,
  Attachments: row.upload_syllabus ? uploadUrl('syllabus_attachment', row.upload_syllabus) : null,
});

const open = (header: string) => (row: AcademicItemRecord) =>
  scenes.open('academyDetails', { ...itemDetails(row), ...details(row), header, Semester: semesterOf(row) });

/** The syllabus entries that a teacher has published. */
export function SyllabusTeacherListScreen(launch: TileScenes['syllabus']) {
  const { title, academic_year_id, Institute_ID: institute_id, userid, Employee_ID, Departments } = launch;
  return (
    <StaffList<AcademicItemRecord>
      page={(pages) =>
        askPage({
          path,
          json: {
            filter: {
              academic_year_id,
              institute_id,
              department_id: '',
              class_id: '',
              section_id: '',
              subject_id: '',
              shift_id: '',
            },
            pagination: pagination(pages),
            query: {
              institute_id,
              academic_year: academic_year_id,
              users_id: userid,
              employee_id: Employee_ID,
              department_id: Departments,
            },
            search: '',
          },
        })
      }
      card={card}
      onOpen={open(title)}
    />
  );
}

/** The syllabus entries of the institute, for a principal, and for an administrator, who starts from a teacher. */
function SyllabusInstituteList(launch: SceneParams['acdsyllabus']) {
  const { title, InstituteID: institute_id, userid, academic_year_id, USER_ROLES_ID, role } = launch;
  const admin = role === 'SCH_ADMIN';
  const permission = usePermissions({ keyword: 'SYLLABUS', Institute_ID: institute_id, USER_ROLES_ID });
  useAddButton(launch, permission.of('SYLLABUS_Create'), () => scenes.open('admSyllabusUpload', launch));
  return (
    <StaffList<AcademicItemRecord>
      choices={admin ? { ...adminChoices, subject: pickLists.subjects } : headChoices}
      place={{ institute_id, academic_year_id, user_id: userid }}
      permission={permission.of('SYLLABUS_Show')}
      page={(pages, by) =>
        askPage({ path, json: instituteBody(launch, pages, by, { academic_year_id, institute_id }) })
      }
      card={card}
      onOpen={open(title)}
    />
  );
}

export { SyllabusInstituteList as SyllabusAdminListScreen, SyllabusInstituteList as SyllabusPrincipalListScreen };

/** What a student's class learns, by subject. */
export const SyllabusStudentListScreen = (launch: ReaderLaunch) => (
  <StudentItemList
    launch={launch}
    keyword="SYLLABUS"
    path={path}
    details={details}
    draw={(row, onPress) => <SubjectRow name={row.SubjectRef.subject_name} onPress={onPress} />}
  />
);

const SubjectRow = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <View style={styles.disc}>
      <Icon name="book-open" color="white" size={18} />
    </View>
    <Text style={styles.name}>{name}</Text>
    <Icon name="chevron-right" />
  </Pressable>
);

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
