/*
 * Lists a school's employees page by page, under a picker that narrows them to one department. One
 * list serves two directories, which differ in where the departments come from and in how a page
 * is asked for. `guarded` turns each directory into a screen that puts the list behind a
 * permission. A chosen department restarts the list, and its id then reaches the directory's
 * `page`.
 */
import { StyleSheet, View } from 'react-native';
import { capital } from '@/core/capital';
import { allOwnStreams, type Source } from '@/core/choiceRequests';
import { fullName, type Id } from '@/core/login';
import { askPage } from '@/core/pages';
import type { Request } from '@/core/server';
import { resizedUrl } from '@/core/settings';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose, type Whose } from '@/core/whose';
import { type CardLines, FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { Person } from '@/ui/Person';
import { Gate } from '@/ui/Tabs';
import { allDepartments, type EmployeeRecord } from './employees';

/** What tells the directories of a principal and of an administrator apart. */
interface Directory {
  /**
   * Fills the picker of departments.
   */
  departments: Source;
  /** Asks for a page of a department's employees, or of all that one may see. */
  page: (pages: number, whose: Whose, department?: Id) => Request;
  /** Whether somebody without a department has a line that says so. */
  allDepartments?: boolean;
}

/** Who works at the school. */
export function EmployeeList({ departments, page, allDepartments }: Directory) {
  const whose = useWhose();
  const choices = useChoices({ stream: departments }, whose);
  // The filter is the department's id. It starts undefined, which `page` takes as no department
  // chosen.
  const list = usePagedList(
    (pages, department?: Id) => askPage<EmployeeRecord>(page(pages, whose, department)),
    undefined as Id | undefined,
  );
  // The picker gets the choices with `choose` replaced, so that one tap both marks the department
  // and asks for its employees. Without the second step the picker would change and the rows would
  // stay.
  const narrowing = {
    ...choices,
    choose: (name: string, row: unknown) => {
      choices.choose(name, row);
      list.start((row as { id: Id }).id);
    },
  };
  return (
    <PagedRows
      list={list}
      showMore
      head={
        <>
          <View style={styles.picker}>
            <CascadePickers choices={narrowing} lasting />
          </View>
          {list.rows.length > 0 && (
            <ListBand title="LIST_OF_EMPLOYEE_TEXT" total="Total_Employees" count={list.rows.length} />
          )}
        </>
      }
      renderItem={(row) => {
        const lines: CardLines = [['INSTITUTE_MOBILE_TEXT', row.mobile_no]];
        // A principal's directory leaves the line out for somebody without a department, an
        // administrator's keeps it. The loose comparison covers null and undefined, yet lets an id
        // of 0 through. The designation's line has no such exception.
        if (allDepartments || row.department_id != null)
          lines.push(['INSTITUTE_DEPARTMENT_NAME_TEXT', row.DepartmentRef?.department_name]);
        if (row.designation_id != null)
          lines.push(['INSTITUTE_DESIGNATION_NAME_TEXT', row.DesignationRef?.designation_name]);
        return (
          <FactCard
            head={
              <Person
                name={fullName(capital(row.first_name), row.last_name)}
                picture={row.employee_image ? resizedUrl('50x50', 'userprofile_images', row.employee_image) : undefined}
              />
            }
            lines={lines}
          />
        );
      }}
    />
  );
}

/**
 * Makes a screen out of a directory. It is called once for each as the module loads: called during
 * a render, it would give a new component type each time, and React would mount the list afresh
 * and lose its rows.
 */
function guarded(directory: Directory) {
  return function EmployeeListScreen() {
    const permission = usePermissions('EMPLOYEE');
    return <Gate permission={permission.of('EMPLOYEE_Show')} render={() => <EmployeeList {...directory} />} />;
  };
}

export const EmployeePrincipalListScreen = guarded({
  departments: allOwnStreams,
  // Without a choice the principal's own departments go along as JSON text. With one, its id is
  // sent twice, plain and inside `filter`. The year is called `academic_year` here, not
  // `academic_year_id`.
  page: (pages, { institute_id, academic_year_id, departments, user_id }, department) => ({
    path: 'api/employee/employees_mobile',
    form:
      department === undefined
        ? {
            institute_id,
            academic_year: academic_year_id,
            department_id: JSON.stringify(departments),
            user_id,
            pages,
            pageSize: 10,
          }
        : {
            institute_id,
            department_id: department,
            academic_year: academic_year_id,
            filter: JSON.stringify({ department_id: department }),
            user_id,
            pages,
            pageSize: 10,
          },
  }),
});

export const EmployeeAdminListScreen = guarded({
  departments: allDepartments,
  allDepartments: true,
  // The filter is nested here and not sent as text. With no department chosen it holds null, since
  // a key that is undefined would drop out of the JSON.
  page: (pages, { institute_id, academic_year_id, user_id }, department) => ({
    path: 'api/employee/employees',
    json: {
      filter: { department_id: department ?? null, designation_id: '', gender_id: '', shift_id: '' },
      query: { institute_id, academic_year: academic_year_id, user_id },
      pagination: { pageSize: 10, pages },
      search: '',
    },
  }),
});

const styles = StyleSheet.create({ picker: { paddingHorizontal: 17.5 } });
