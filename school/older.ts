import { PASSWORD } from './entrance';
import { ok, type Routes, refuse } from './reply';
import { byId, type User, type World, yearOf } from './world';

/** What the earlier client learns of its user when it signs in. */
export function olderLoginReply(user: User, world: World, origin: string) {
  const institute = byId(world.institutes, user.institute_id)!;
  const student = byId(world.students, user.student_id);
  const employee = byId(world.employees, user.employee_id);
  return ok(
    {
      id: user.id,
      firstname: user.firstname,
      lastname: user.lastname,
      email: `${user.username}@veltmoor.example`,
      address: '12 Harbour Street',
      profile_image: `${origin}resize/200x200/userprofile_images/${user.firstname}.png`,
      default_language: 'en',
      userRoles: { roles: user.role },
      employee_id: user.employee_id ?? null,
      institute_id: user.institute_id,
      academic_id: yearOf(institute.id),
      department_id: employee?.department_id ?? student?.stream_id ?? null,
      class_id: student?.class_id ?? null,
      section_id: student?.section_id ?? null,
      students_id: student?.id ?? null,
      instituteRef: {
        name: institute.name,
        logo: `${origin}resize/800x400/institute_logo/Veltmoor.png`,
        phone: '555-0199',
      },
    },
    { message: 'Welcome back' },
  );
}

/** What only the earlier client asks. */
export const older: Routes = {
  'v1/users/login': ({ fields, world, origin }) => {
    const user = world.users.find((one) => one.username === fields.username);
    if (!user || fields.password !== PASSWORD) return refuse('Wrong username or password');
    return olderLoginReply(user, world, origin);
  },
  'v1/users/getStudentProfile': () =>
    ok({
      studentData: { father_name: 'Jonas Lind', mother_name: 'Clara Lind', ClassRef: { class_name: 'Class 7' } },
      classTeacherData: { EmployeeRef: { first_name: 'Anna', last_name: 'Berg' } },
    }),
};
