/*
 * Answers the requests with which a screen narrows a school down to one class, and then finds the
 * subjects, teachers and students that belong to it. Most routes pass one table of the world and
 * the chosen fields to `where`; routes whose path ends in a slash take their value from `tail`
 * instead. Nothing here changes the world, so the requests may come in any order. As an undefined
 * value narrows nothing, the lookup by employee falls back to institute -1: otherwise an unknown
 * employee would be given the departments of all institutes.
 */
import { type Ask, ok, type Routes, refuse } from './reply';
import { byId, emailOf, same, type World } from './world';

/** The rows whose fields equal those that the request names; a field that it leaves empty, or "all", narrows nothing. */
const where = <Row extends object>(rows: Row[], wanted: Record<string, unknown>) =>
  rows.filter((row) =>
    Object.entries(wanted).every(
      ([field, value]) => [undefined, '', 'all'].includes(value as string) || same((row as any)[field], value),
    ),
  );

/**
 * Serves semesters and sections alike, since both carry a `class_id`. That id must belong to a
 * class in the world: the routes that offer "all" read `institute_id` from the result without a
 * check, and a dangling id would make them throw.
 */
const classOf = ({ class_id }: { class_id: number }, world: World) => byId(world.classes, class_id)!;

/**
 * Two routes share this handler. The institute is narrowed first and the cut made afterwards, so a
 * teacher gets three subjects of that institute; without an `employee_id` the slice ends at
 * undefined and keeps the whole list. A row has an id of its own beside that of its subject:
 * subject 4 becomes row 60004 with `subject_id` 4, and the two must not be mixed up.
 */
const subjectsOf = ({ fields, world }: Ask) =>
  ok(
    where(world.subjects, { institute_id: fields.institute_id })
      // A teacher teaches the first three subjects, whichever section it is.
      .slice(0, fields.employee_id ? 3 : undefined)
      .map(({ id, subject_name }) => ({ id: 60_000 + id, subject_id: id, SubjectRef: { id, subject_name } })),
  );

/** Some screens take these lists only from a reply whose success is `true` itself. */
const list = (rows: unknown[]) => ok(rows, { success: true });

/** The departments in which somebody works: the additional ones, then the own. */
const departmentsOf = ({ fields, world }: Ask) => {
  // The request names the user and not the employee record, so the search goes by `user_id`; the
  // employee's own `id` is a different number and is sent back beside it.
  const employee = world.employees.find((one) => same(one.user_id, fields.user_id));
  // A user who is no employee, such as a student, ends here, because the lines below read the
  // departments straight from the record.
  if (!employee) return refuse('This person is not known');
  // Gives the additional departments and the own one the same shape, with the id both flat and
  // inside the reference: a department 7 becomes `department_id` 7 and `DepartmentRef.id` 7. It
  // has no `id` at its top level, which matters where it is spread below.
  const entry = ({ id, department_name }: World['streams'][number]) => ({
    department_id: id,
    DepartmentRef: { id, department_name },
  });
  // An employee's `department_id` must point to a row of `streams`. The mark only quiets the type
  // checker; `entry` would throw on a missing row.
  const own = byId(world.streams, employee.department_id)!;
  // The additional departments form a list, empty for somebody who has none, while the own
  // department is merged into the employee's object. The spread comes last but leaves `id` as the
  // employee's, since `entry` brings no such field.
  return ok({
    EmployeesAdditionalDepartmentsRef: employee.other_departments.map((id) => entry(byId(world.streams, id)!)),
    EmployeesRef: { id: employee.id, user_id: employee.user_id, ...entry(own) },
  });
};

/**
 * The role is kept with the user and not with the employee, hence the second lookup after the
 * employee's fields are matched. An employee whose user isn't found has no role and drops out, so
 * a caller may look up the user of a returned row again without a check, as the route for the
 * teaching staff does for the e-mail address.
 */
const teachersWhere = (world: World, wanted: Record<string, unknown>) =>
  where(world.employees, wanted).filter(({ user_id }) => byId(world.users, user_id)?.role === 'SCH_TEACHER');

/** The texts that notifications are made of, with their marks. */
const TEMPLATES: Record<string, string> = {
  HOMEWORK: '<p>##### has given homework "@@@@@" in %%%%%, due on ###.</p>',
  CLASSWORK: '<p>##### has posted classwork "@@@@@" in %%%%% on ###.</p>',
  ASSIGNMENT: '<p>##### has set the assignment "@@@@@" in %%%%%, due on ###.</p>',
  SYLLABUS: '<p>##### has published the syllabus "@@@@@" of %%%%% on ###: ######</p>',
  CIRCULAR: '<p>##### has published the circular "@@@@@" on ###.</p>',
  NOTES: '<p>##### has posted study material "@@@@@" in %%%%% on ###.</p>',
  TASK: '<p>##### has given you the task "@@@@@" on ###, to be done by @@@.</p>',
  PTM: '<p>On ###, ##### has invited you to a meeting on %%%%%.</p>',
  STUDENT_LEAVE_REQUEST: '<p>@@@@@ asks for leave.</p>',
  VIRTUALCLASSES: '##### invites you to the virtual class @@@@@ on ###.',
  STUDENT_MESSAGE: 'A message for your class:',
  EMPLOYEE_MESSAGE: 'A message for the staff:',
  STUDENT_ATTENDANCE: 'Attendance of today:',
  STUDENT_ATTENDANCE_UPDATE: 'Corrected attendance:',
};

/** The lists behind the chain of choices that leads to a class, and the texts for what is posted to it. */
export const classes: Routes = {
  'api/department/fetchStreamOrDepartmentsWithinEmployee/': ({ tail, world }) =>
    ok(where(world.streams, { institute_id: byId(world.employees, tail)?.institute_id ?? -1 })),
  'api/common/getOneDepartmentWithinUserID': departmentsOf,
  'api/common/getOneDepartmentWithinUserIDTeaching': departmentsOf,
  'api/common/getStreamWithinInstitute/': ({ tail, world }) => ok(where(world.streams, { institute_id: tail })),
  'api/common/getAllDepartmentWithinInstitute/': ({ tail, world }) => ok(where(world.streams, { institute_id: tail })),
  'api/common/getTeachingDepartmentWithinInstitute/': ({ tail, world }) =>
    ok(where(world.streams, { institute_id: tail })),
  'api/department/getStreamAndDepartmentsWithinInstitute/': ({ tail, world }) =>
    ok(where(world.streams, { institute_id: tail })),
  'api/department/getStreamAndDepartmentsWithinInstituteType': ({ fields: { institute_id }, world }) =>
    ok(where(world.streams, { institute_id })),
  'api/class/getClassWithinStreamOrDepartment': ({ fields: { stream_id }, world }) =>
    ok(where(world.classes, { stream_id })),
  'api/shiftmaster/fatchShiftMaster/': ({ tail, world }) => list(where(world.shifts, { institute_id: tail })),
  'api/common/getClassNameUsingStreamIdAndShiftId': ({ fields: { stream_id, shift_id }, world }) =>
    list(where(world.classes, { stream_id, shift_id })),
  'api/common/getClassNameUsingStreamId': ({ fields: { stream_id }, world }) =>
    list(where(world.classes, { stream_id })),
  'api/common/getSemesterData': ({ fields: { class_id }, world }) => ok(where(world.semesters, { class_id })),
  'api/common/fetchSectionwithinSemester': ({ fields: { class_id, semester_id }, world }) =>
    ok(where(world.sections, { class_id, semester_id })),
  // The same where "all" is a choice too: then a section says which class is its own.
  'api/common/getAllClassNameUsingStreamIdAndShiftIdData': ({ fields: { stream_id, shift_id, institute_id }, world }) =>
    ok(where(world.classes, { stream_id, shift_id, institute_id })),
  'api/common/getAllSemesterData': ({ fields: { class_id, institute_id }, world }) =>
    ok(where(world.semesters, { class_id }).filter((one) => same(classOf(one, world).institute_id, institute_id))),
  'api/common/fetchAllSectionwithinSemester': ({ fields: { class_id, semester_id, institute_id }, world }) =>
    ok(
      where(world.sections, { class_id, semester_id })
        .map((section) => ({ ...section, ClassRel: classOf(section, world) }))
        .filter(({ ClassRel }) => same(ClassRel.institute_id, institute_id)),
    ),
  'api/common/fetchAllBatchwithinClass': ({ fields: { class_id }, world }) => ok(where(world.sections, { class_id })),
  'api/task/getSectionFromClassidForTaskapi': ({ fields: { class_id }, world }) =>
    ok(where(world.sections, { class_id }).map((section) => ({ section_id: section.id, SectionRef: section }))),
  'api/common/getBatchWithinClass': ({ fields: { class_id }, world }) => list(where(world.sections, { class_id })),
  // One row for each subject of a section, so the same section comes several times.
  'api/common/getSectionwithinClass': ({ fields: { class_id }, world }) =>
    ok(
      where(world.sections, { class_id }).flatMap((section) =>
        [1, 2].map((n) => ({ id: section.id * 10 + n, SectionRef: section })),
      ),
    ),
  'api/common/getSubjectwithinSection': subjectsOf,
  'api/lessonplanning/getSubjectwithinSection': subjectsOf,
  'api/employee/getOneEmployeeWithinInstituteID': ({ fields: { institute_id }, world }) =>
    ok(teachersWhere(world, { institute_id })),
  'api/employee/AllEmployeeFromDepartmentTeachingStaff': ({ fields: { institute_id, department_id }, world }) =>
    ok(
      teachersWhere(world, { institute_id, department_id }).map((one) => ({
        ...one,
        email_id: emailOf(byId(world.users, one.user_id)!.username),
      })),
    ),
  'api/common/getallStudentwithinSection': ({ fields: { section_id }, world }) =>
    ok(where(world.students, { section_id })),
  'api/notifications/getSingleNotificationsTemplateKeyword': ({ fields: { tempKeyword } }) =>
    ok(tempKeyword in TEMPLATES ? { contents: TEMPLATES[tempKeyword] } : undefined),
};
