/*
 * Shows a principal the employees and the students of the school. Employees can be narrowed by
 * department, and students appear both as bars by year and as a list that can be narrowed by class
 * and section. In the student list the pickers hold what is chosen, while the list holds the
 * filter it was last loaded with; the wrapped handlers keep the two in step. Pressing a student
 * flattens the row into a bag for the student's page.
 */
import { StyleSheet, View } from 'react-native';
import { type StudentInfoBag, StudentPage } from '@/administration/students/StudentInfoScreen';
import type { StudentRecord } from '@/administration/students/students';
import type { ChoiceLists } from '@/core/choices';
import { shownName } from '@/core/login';
import { askPage, rowsAlone } from '@/core/pages';
import { type PickList, type Place, tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { withRows } from '@/core/server';
import { noPhoto } from '@/core/settings';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { EmployeeList } from '@/staff/employees/EmployeeLists';
import { FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { Person } from '@/ui/Person';
import { Tabs } from '@/ui/Tabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { t } from '../texts';
import { YearBars } from '../ui/YearBars';
import { departments } from './classes';

type Bag = Partial<TileLaunchParams>;

/** Who works at the school: everybody, or those of one department. */
export const EmployeePrincipalListScreenV1 = () => (
  <EmployeeList
    departments={departments}
    page={(_, { institute_id, academic_year_id, user_id }, department_id) => ({
      path: paths.PrincipalViewEmployeeList_api,
      form:
        department_id === undefined
          ? { institute_id, academic_year: academic_year_id, user_id }
          : { institute_id, department_id },
      accepts: withRows,
    })}
  />
);

/** How many learned at the school in each academic year. */
export const AdmissionReportScreenV1 = () => (
  <YearBars
    path="api/schooladmindashboard/getTotalStudentsWithInstituteAndYear"
    base="TALVORE_API_LOCAL"
    title={t('StudentListHeader')}
    name="Students"
    caption={t('Total_Students')}
    figure={(year) => recordsIn(year.StudentsRef).length}
  />
);

/** The students of the school, as figures and by name. */
export const StudentsPrincipalTabsScreenV1 = (bag: Bag) => (
  <Tabs
    tabs={[
      { title: t('Chart_View'), render: () => <AdmissionReportScreenV1 /> },
      { title: t('List_View'), render: () => <StudentPrincipalListScreenV1 {...bag} /> },
    ]}
  />
);

const told: Pick<PickList, 'accepts' | 'tell'> = { accepts: withRows, tell: tells.all };

/**
 * A section can be asked for only once a class is chosen, since its request needs the `class_id`
 * beside the institute.
 */
const lists: ChoiceLists = {
  class: { ...told, path: paths.getClassWithInstitute_api, form: ['institute_id'] },
  section: {
    from: { ...told, path: paths.getSectionWithClass_api, form: ['institute_id', 'class_id'] },
    // The name of a section sits in a nested record, which may be missing; the label is then
    // undefined.
    label: (row) => row.SectionRef?.section_name,
    // The list of students is filtered by `section_id`, so that field serves as the id of a
    // choice.
    id: (row) => row.section_id,
  },
};

/** All students, until a section is chosen. */
export function StudentPrincipalListScreenV1({ title = '' }: Bag) {
  const whose = useWhose();
  const { institute_id, academic_year_id } = whose;
  const choices = useChoices(lists, whose);
  // Without a section the form holds the institute and the academic year, the latter under the
  // name `academic_year`. With one, it holds just the class and section ids of the filter. The
  // page number is ignored, as all rows come in one answer.
  const list = usePagedList<StudentRow, Pick<Place, 'class_id' | 'section_id'>>(
    (_, section) =>
      askPage({
        path: paths.PrincipalViewStudentList_api,
        form: section.section_id === undefined ? { institute_id, academic_year: academic_year_id } : { ...section },
        ...rowsAlone,
      }),
    {},
  );
  // Reloads only if the list is narrowed at present. Changing the class while section 12 is shown
  // clears the filter and loads everybody; changing it again finds no section in the filter and
  // sends nothing.
  const showAll = () => list.filter.section_id !== undefined && list.start({});
  // The picker's own handlers are replaced by ones that call them first and then bring the list in
  // line.
  const narrowing = {
    ...choices,
    choose: (name: string, row: any) => {
      choices.choose(name, row);
      // The class was chosen in an earlier step and is read from the pickers' filter, but the
      // section has only just been pressed, so its id comes from the row. Choosing a class leads
      // back to all students, because the old section no longer belongs to the choice.
      if (name === 'section') list.start({ class_id: choices.filter.class_id, section_id: row.section_id });
      else showAll();
    },
    // Dropping either choice leaves no complete pair of class and section, so the list returns to
    // all students if it was narrowed.
    drop: (name: string) => {
      choices.drop(name);
      showAll();
    },
  };
  return (
    <PagedRows
      list={list}
      head={
        <>
          <View style={styles.pickers}>
            {/* A class alone doesn't narrow the list yet: its sections are to choose from. */}
            <CascadePickers choices={narrowing} optional={!choices.lists.section?.length} />
          </View>
          <ListBand title="LIST_OF_STUDENTS_TEXT" total="Total_Students" count={list.rows.length} />
        </>
      }
      renderItem={(student) => {
        // Worked out once for both the card and the student's page, since `pageOf` leaves the name
        // out.
        const name = shownName(student.first_name, student.last_name);
        // A null picture becomes undefined for the card, whereas the bag of the student's page
        // gets a placeholder picture from `pageOf` instead.
        return (
          <FactCard
            head={<Person name={name} picture={student.student_image ?? undefined} />}
            lines={[
              ['ATTENDANCE_ROLLNO_TEXT', student.roll_number],
              ['GR_NO_TEXT', student.register_number],
              ['INSTITUTE_MOBILE_TEXT', student.mobile_no],
              ['EMAIL_ID_TEXT', student.email_id],
            ]}
            onPress={() => scenes.open('studentInfo', { title, ...pageOf(student), Name: name })}
          />
        );
      }}
    />
  );
}

/**
 * Adds what `pageOf` reads beyond the shared record. The intersection keeps the known fields of
 * the class, such as its name, and puts the working days and the minimum attendance beside them.
 */
interface StudentRow extends StudentRecord {
  parent_address?: string | null;
  ClassRef?: StudentRecord['ClassRef'] & {
    total_working_days?: string | number | null;
    minimum_attendance_percentage?: string | number | null;
  };
}

/** What a student's page is handed of a row. */
const pageOf = (student: StudentRow): Omit<StudentInfoBag, 'title'> => ({
  image: student.student_image || noPhoto('150x150'),
  rollnumber: student.roll_number,
  grnumber: student.register_number,
  totalDays: student.ClassRef?.total_working_days,
  minpercentage: student.ClassRef?.minimum_attendance_percentage,
  classname: student.ClassRef?.class_name,
  section: student.SectionRef?.section_name,
  address: student.permanent_address ?? student.parent_address,
  mobile: student.mobile_no,
  email: student.email_id,
});

/**
 * The shared page serves here unchanged, so the bag built by `pageOf` has to keep to the field
 * names of `StudentInfoBag`.
 */
export { StudentPage as StudentInfoScreenV1 };

const styles = StyleSheet.create({ pickers: { paddingHorizontal: 12 } });
