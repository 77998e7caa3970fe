/*
 * Answers the v1 paths of the earlier client, often by running a route that the current client
 * also uses and reshaping its reply. A handler reads fields, tail, world and origin from the Ask
 * and replies through ok or page. Where a borrowed route gives bare names of photos or files,
 * withPhotos and letters run it first and then rewrite its data with whole addresses. Events and
 * meetings are kept in the world, so what one path adds shows in the lists that other paths read
 * later.
 */
import { classes } from './classes';
import { eventsIn, ofInstitute, TYPES } from './events';
import { gallery } from './gallery';
import { meetingsIn } from './meetings';
import { box, deliver, group } from './messages';
import { accountOf, among, DESIGNATIONS, recipients, staffOf, worksIn } from './recipients';
import { type Ask, ok, page, type Route, type Routes } from './reply';
import { byId, type Employee, emailOf, type Student, type World } from './world';

/** A photo has a whole address here. */
const photo = (origin: string, name: string) => `${origin}resize/150x150/userprofile_images/${name}`;
/**
 * Needs the record as the world holds it: the name of the photo is put into the address
 * unconditionally, so a null there would give an address ending in "null".
 */
const employee = (one: Employee, { world, origin }: Ask) => ({
  ...one,
  email_id: emailOf(accountOf(one, world).username),
  employee_image: photo(origin, one.employee_image),
});
/**
 * The roll number decides who has a photo: 7 leaves a remainder of 1 and gives an address, while 6
 * leaves none and gives null. The photo is named after the first name, not after anything stored
 * for it.
 */
const student = (one: Student, { world, origin }: Ask) => ({
  ...one,
  email_id: emailOf(accountOf(one, world).username),
  student_image: Number(one.roll_number) % 3 ? photo(origin, `${one.first_name}.png`) : null,
});

/** The same people as the current client is told of, with whole addresses. */
const withPhotos =
  (route: Route): Route =>
  (ask) => {
    // The route must reply with an array in data, or the map below throws. Whatever else the reply
    // holds is passed on untouched.
    const { data, ...reply } = route(ask) as { data: (Employee | Student)[] };
    return {
      ...reply,
      data: data.map((one) => {
        // The employee is looked up again because a borrowed route may already have set
        // employee_image to null, as employeeRow does for some departments. An employee and a
        // student can share an id, so the id alone doesn't settle who this is; only a matching
        // user_id does.
        const teacher = byId(ask.world.employees, one.id);
        return teacher?.user_id === one.user_id ? employee(teacher, ask) : student(one as Student, ask);
      }),
    };
  };

/** A list whose messages have one file at most, by its whole address. */
const letters =
  (...of: Parameters<typeof box>): Route =>
  (ask) => {
    // The third argument of box is also the key under which each row holds its message, such as
    // "mailbox", and is used again below to find it.
    const reply = box(...of)(ask) as { data: Record<string, any>[] };
    // Several files are joined by commas and only the first is kept: "a.pdf,b.pdf" becomes the
    // origin followed by "a.pdf". A null or empty value stays as it is, so a message without files
    // gets no address.
    const whole = (letter: { attachement_file: string | null }) => ({
      ...letter,
      attachement_file: letter.attachement_file && ask.origin + letter.attachement_file.split(',')[0],
    });
    // Row and message are both copied, so the objects that box returned are not changed.
    return { ...reply, data: reply.data.map((row) => ({ ...row, [of[2]]: whole(row[of[2]]) })) };
  };

/**
 * Both paths for adding an event end here. The new event goes to the front of the list.
 */
const enter: Route = ({ fields, world }) => {
  // The institute, and below it event_for_id, are made numbers because a form may send them as
  // text. The list for teachers compares event_for_id strictly with 2, so a "2" left as text would
  // not show there.
  const event = { ...fields, id: world.newId(), institute_id: Number(fields.institute_id) };
  eventsIn(world).unshift({ ...event, event_for_id: Number(fields.event_for_id) } as never);
  return ok();
};

const eventRows = ({ world, fields }: Ask) => ofInstitute(world, fields.institute_id);
/**
 * Names from January to December, whose positions 0 to 11 are the month numbers that monthOf and
 * sundays use. Only the month of each date matters, not the year 2000.
 */
const MONTHS = Array.from({ length: 12 }, (_, at) => new Date(2000, at).toLocaleDateString('en-GB', { month: 'long' }));
/**
 * Reads the month from the text itself, so no time zone can move a date into a neighbouring month.
 * "2026-11-20" gives "11" and so 10, which is November in MONTHS.
 */
const monthOf = ({ start_date }: { start_date: string }) => Number(start_date.slice(5, 7)) - 1;

/** The Sundays of a month of this year. */
const sundays = (month: number) => {
  const year = new Date().getFullYear();
  // Tries 31 days for every month. Date.UTC rolls over what a month lacks, so 31 April becomes 1
  // May and the test of the month below drops it. Everything stays in UTC, because toISOString
  // would otherwise be able to name the day before or after.
  const days = Array.from({ length: 31 }, (_, at) => new Date(Date.UTC(year, month, at + 1)));
  return days
    .filter((day) => day.getUTCMonth() === month && day.getUTCDay() === 0)
    .map((day) => day.toISOString().slice(0, 10));
};

/**
 * The row has an id of its own beside that of the section: section 12 gives id 8012 and section_id
 * 12. The caller decides through fits which classes count.
 */
const sectionRows = (world: World, fits: (class_id: number) => boolean) =>
  world.sections
    .filter(({ class_id }) => fits(class_id))
    .map((section) => ({ id: 8000 + section.id, section_id: section.id, SectionRef: section }));

/** How the earlier client talks: messages, events, photographs, meetings. */
export const olderTalk: Routes = {
  'v1/mailbox/getInboxMail': letters('to_id', 'from_id', 'mailbox'),
  'v1/mailbox/getSentMail': letters('from_id', 'to_id', 'sentMail'),
  'v1/mailbox/sendMail': (ask) => deliver(ask, [byId(ask.world.users, ask.fields.to_id)]),
  'v1/mailbox/sendgroupmessage': (ask) => deliver(ask, group(ask)),

  'v1/mailbox/UserType': recipients['api/mailbox/UserType']!,
  'v1/department/getDepartmentsWithinInstitute': recipients['api/department/getDepartmentsWithinInstitute']!,
  'v1/employee/MultipleDesignationFromMultipleDepartment': (ask) =>
    ok(
      [ask.fields.department_id].flat().flatMap((department_id, at) => {
        // The roles held in this one department; a designation that nobody there holds is not
        // offered for it. A single department_id works as well as a list, since flat evens them
        // out.
        const roles = staffOf(ask)
          .filter((one) => worksIn(department_id, one))
          .map((one) => accountOf(one, ask.world).role);
        // The position of the department keeps row ids apart when a designation occurs in several:
        // designation 3 is 3 in the first department and 103 in the second. This holds while
        // designation ids stay below 100.
        return DESIGNATIONS.filter((one) => one.roles.some((role) => roles.includes(role as never))).map((one) => ({
          id: 100 * at + one.id,
          department_id,
          designation_id: one.id,
          DesignationRef: one,
        }));
      }),
    ),
  'v1/employee/AllEmployeeFromMultipleDesignationAndMultipleDepartment': (ask) => {
    const pairs: { department_id: number; id: number }[] = JSON.parse(ask.fields.DesignationRef);
    // Department and role must fit within the same pair. With the pairs department 1 and
    // Caretaker, department 2 and Teacher, a teacher who works only in department 1 is left out.
    // As staff are filtered, someone who fits several pairs is still listed once.
    const fits = (one: Employee) =>
      pairs.some(({ department_id, id }) => {
        const { roles } = byId(DESIGNATIONS, id)!;
        return worksIn(department_id, one) && roles.includes(accountOf(one, ask.world).role);
      });
    return ok(
      staffOf(ask)
        .filter(fits)
        .map((one) => employee(one, ask)),
    );
  },
  'v1/subjectallocation/AllclassFromEmployeeid': ({ fields, world }) => {
    // The classes are those of the employee's whole institute. For an unknown employee the
    // institute is undefined, which no class with an institute matches, so the list is empty.
    const own = byId(world.employees, fields.employee_id);
    return ok(
      world.classes
        .filter(({ institute_id }) => institute_id === own?.institute_id)
        .map(({ id, class_name }) => ({ id: 8000 + id, class_id: id, name_class: class_name })),
    );
  },
  'v1/subjectallocation/AllsectionFromClassid': ({ fields, world }) =>
    ok(sectionRows(world, (id) => among(fields.class_id, id))),
  'v1/admissions/StudentListFromMultipleClassAndSectionid': (ask) => {
    // SectionRef is JSON text with a list of objects, of which only the id is used. The ids are
    // compared strictly below, so they must be numbers.
    const ids = JSON.parse(ask.fields.SectionRef).map(({ id }: { id: number }) => id);
    return ok(ask.world.students.filter(({ section_id }) => ids.includes(section_id)).map((one) => student(one, ask)));
  },
  'v1/subjectallocation/getClassWithinEmployeeid': ({ fields, world }) =>
    ok(
      world.classes
        .filter(({ institute_id }) => among(fields.institute_id, institute_id))
        .map((ClassRef) => ({ id: 8000 + ClassRef.id, class_id: ClassRef.id, ClassRef })),
    ),
  'v1/department/FromFacultyGetDepartment': recipients['api/department/FromFacultyGetDepartment']!,
  'v1/department/FromNonTeachingStaffGetDepartment': recipients['api/department/FromNonTeachingStaffGetDepartment']!,
  'v1/employee/AllEmployeeFromDepartmentTeachingStaff': withPhotos(
    classes['api/employee/AllEmployeeFromDepartmentTeachingStaff']!,
  ),
  'v1/employee/AllEmployeeFromDepartmentNonTeachingStaff': withPhotos(
    recipients['api/employee/AllEmployeeFromDepartmentNonTeachingStaff']!,
  ),
  'v1/users/getStudentListWithClassAndSection': withPhotos(({ fields, world }) =>
    ok(world.students.filter(({ section_id }) => among(fields.section_id, section_id))),
  ),
  'v1/employee/SearchForFacultyAndStudents': (ask) => {
    const { GrNo } = ask.fields;
    // A register number finds students only and skips the borrowed search. Without one, the search
    // goes by the other fields and its people then get whole photo addresses.
    const found = GrNo
      ? ok(ask.world.students.filter((one) => one.register_number === GrNo).map((one) => student(one, ask)))
      : (withPhotos(recipients['api/employee/SearchForFacultyAndStudents']!)(ask) as { data: unknown[] });
    // Finding nobody is no refusal: the reply keeps its empty list and only the message differs.
    const { length } = (found as { data: unknown[] }).data;
    return { ...found, message: length ? 'Found' : 'Nobody has this number' };
  },
  'v1/assignclassteacher/data': (ask) => {
    // The borrowed route goes by the institute of the user who asks and reads nothing else of that
    // user. So the first user found in the institute of the class takes that place, in a copy of
    // the request.
    const user = ask.world.users.find(
      (one) => one.institute_id === byId(ask.world.classes, ask.fields.class_id)?.institute_id,
    )!;
    return recipients['api/admissions/getStudentsAllTeacherWithinUserID']!({ ...ask, user });
  },
  'v1/employee/getEmployeeWithinInstitute': recipients['api/employee/getEmployeeWithinInstitute_mobile']!,

  'v1/eventtype/getEventTypeWithinInstitute/': () => ok(TYPES),
  'v1/events/AddEvent': enter,
  'v1/events/PrincipalAddEvent': enter,
  'v1/events/PrincipalViewEventsWithinInstitute': (ask) => page(eventRows(ask).toReversed(), ask.fields),
  'v1/events/eventsForTeachers': (ask) =>
    page(
      eventRows(ask).filter(({ event_for_id }) => event_for_id === 2),
      ask.fields,
    ),
  'v1/events/getYearlyHolidaysWithinInstitute': (ask) =>
    ok(
      Object.fromEntries(
        MONTHS.map((name, month) => [
          name,
          eventRows(ask)
            .filter((event) => monthOf(event) === month)
            .map((objectData) => ({ event_images: `${ask.origin}resize/800x400/events/Holiday.png`, objectData })),
        ]),
      ),
    ),
  'v1/events/getEventsWithinInstituteMonthwise': (ask) =>
    ok(
      MONTHS.map((_, month) => ({
        sunday: sundays(month),
        Events: eventRows(ask).filter((event) => monthOf(event) === month),
      })),
    ),

  'v1/gallerycategory/FetchAllCategoryFromInstituteID/':
    gallery['api/gallerycategory/FetchAllCategoryFromInstituteID/']!,
  'v1/gallerycategory/addCategory': gallery['api/gallerycategory/addCategory']!,
  'v1/gallery/UploadGallery': gallery['api/gallery/UploadGallery']!,
  'v1/gallery/ViewGallryByAll': gallery['api/gallery/ViewGallryByAll']!,

  'v1/parentteachermeeting/getPTMWithinInstitute/': ({ tail, world }) =>
    ok(meetingsIn(world).filter(({ institute_id }) => String(institute_id) === tail)),
  'v1/parentteachermeeting/getMeetingNumber': ({ world }) => ok(meetingsIn(world)[0] ?? null),
  'v1/parentteachermeeting': ({ fields, world }) => {
    const { student_id, class_id, section_id, ptm_no, institute_id } = fields;
    // Goes to the front, because getMeetingNumber takes the first meeting as the latest. The
    // students come as JSON text, while the one class and the one section are each wrapped in a
    // list.
    meetingsIn(world).unshift({
      ...fields,
      id: world.newId(),
      created_at: new Date().toISOString(),
      ptm_no: Number(ptm_no),
      institute_id: Number(institute_id),
      student_id: JSON.parse(student_id),
      class_id: [Number(class_id)],
      section_id: [Number(section_id)],
    } as never);
    return ok();
  },
  'v1/academicyeardetail/AcademicYearDetails': ({ fields: { institute_id } }) =>
    ok([
      { id: 2600 + Number(institute_id), start_year: 2026, end_year: 2027, status: 1 },
      { id: 2500 + Number(institute_id), start_year: 2025, end_year: 2026, status: 0 },
    ]),
};
