/*
 * Flattens the user of a login into one set of launch values, from which `bagOf` picks those that
 * a tile names. Fields that the login lacks stay undefined, and `title` is empty because `bagOf`
 * puts the translated one in its place.
 */
import type { Id } from '@/core/login';
import type { LoginDataV1 } from '../login';

/** All that a tile can hand to the scene that it opens. One value travels under several names. */
export function launchParamsOf({ data: user }: LoginDataV1) {
  const { employee_id, institute_id, class_id, section_id, students_id, department_id, instituteRef } = user;
  const role = user.userRoles?.roles;
  return {
    title: '',
    Employee_ID: employee_id,
    userid: user.id as Id | undefined,
    userID: user.id as Id | undefined,
    Institute_ID: institute_id,
    instituteID: institute_id,
    academic_year_id: user.academic_id,
    firstname: user.firstname,
    lastname: user.lastname,
    role,
    Role: role,
    classID: class_id,
    sectionID: section_id,
    studentID: students_id,
    studentId: students_id,
    StudentID: students_id,
    std_id: students_id,
    streamid: department_id,
    leaveteacher: 0,
    leavestd: 1,
    profileimage: user.profile_image,
    schoolimage: instituteRef?.logo,
    address: user.address,
    /** The institute's. */
    mobileno: instituteRef?.phone,
    email: user.email,
    admissionnumber: user.id as Id | undefined,
    institutename: instituteRef?.name,
    classsec: user.firstname,
    Language: user.default_language,
  };
}

/**
 * Derived from the function, so a key added there can be named by a tile at once, and one removed
 * there stops the tiles that use it from compiling.
 */
export type TileLaunchParams = ReturnType<typeof launchParamsOf>;
