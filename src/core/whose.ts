import { createContext, useContext } from 'react';
import type { Id, RoleCode } from './login';
import type { Place } from './pickList';

/** Whose scene it is. Every component knows these names only, whatever the scene's bag calls them. */
export interface Whose extends Place {
  /** On whose behalf the scene works: in most bags of parents the child's account, not the parent's own. */
  user_id?: Id;
  user_roles_id?: Id;
  role?: RoleCode;
  departments?: (Id | undefined)[];
  language_code?: string;
  /** First and last name. */
  name?: string;
  institute_type?: string;
}

/** What the bags call each of them. */
const NAMES: { [Name in keyof Whose]: readonly string[] } = {
  institute_id: ['Institute_ID', 'instituteID', 'InstituteID', 'institute_id'],
  academic_year_id: ['academic_year_id'],
  user_id: ['userid', 'userID', 'userId', 'UserID', 'users_id'],
  employee_id: ['Employee_ID', 'EmployeeId', 'EmployeeID', 'employee_id'],
  user_roles_id: ['USER_ROLES_ID'],
  role: ['role', 'Role'],
  departments: ['Departments'],
  language_code: ['Language_CODE'],
  name: ['Name'],
  institute_type: ['Institute_type'],
  stream_id: ['streamid', 'StreamId', 'streamID', 'department_id'],
  shift_id: ['shiftID', 'shift_id', 'shift_Id'],
  class_id: ['classID', 'classid', 'class_id'],
  semester_id: ['semesterID'],
  section_id: ['sectionID', 'sectionId', 'section_id'],
  student_id: ['studentID', 'studentId', 'StudentID', 'std_id', 'student_id'],
};

/** Reads a bag once; what it doesn't say is left out. */
export const whoseOf = (bag: Record<string, any>): Whose =>
  Object.fromEntries(
    Object.entries(NAMES).flatMap(([name, names]) => {
      const field = names!.find((one) => bag[one] !== undefined);
      return field ? [[name, bag[field]]] : [];
    }),
  );

/** The router gives each scene its own. */
export const WhoseScene = createContext<Whose>({});
export const useWhose = () => useContext(WhoseScene);
