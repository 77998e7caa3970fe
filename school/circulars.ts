/*
 * Keeps the circulars of all institutes, newest first, and decides whom each one reaches. The same
 * two tests, `reachesStaff` and `reachesStudent`, choose who is told of a new circular and what a
 * list shows later. The first circulars are made from notifications that are already in the world,
 * so `circularsIn` has to run before new ones are told or any are counted.
 */
import { notificationsIn, tell } from './notifications';
import { counts, type Kind, keepFile } from './posts';
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, type Employee, type Student, same, type World } from './world';

/**
 * The name is also the key of the list in world.items and the kind that notifications refer to.
 */
const CIRCULAR: Kind = { name: 'Circular', folder: 'circular_attachment' };

/** A circular and whom it is for; what it leaves open is null. */
interface Circular extends ReturnType<typeof placeOf> {
  id: number;
  institute_id: number;
  users_id: number;
  circular_no: number;
  circular_to: string;
  circular_subject: string;
  circular_contents: string;
  circular_reference_no: string;
  circular_date: string;
  circular_attachment: string | null;
}

/**
 * Null is open to everybody; otherwise one match is enough. An employee of department 2 who also
 * belongs to 4 passes as fits(4, 2, 4).
 */
const fits = (wanted: number | null, ...own: (number | null)[]) => wanted === null || own.includes(wanted);
/**
 * A form sends text: "12" becomes 12, while "all", "null" or a missing field leaves the place
 * open.
 */
const narrowed = (value: unknown) => ([undefined, 'null', 'all'].includes(value as string) ? null : Number(value));
const placeOf = (fields: Ask['fields']) => ({
  department_id: narrowed(fields.department_id),
  shift_id: narrowed(fields.shift_id),
  class_id: narrowed(fields.class_id),
  semester_id: narrowed(fields.semester_id),
  section_id: narrowed(fields.section_id),
});

/**
 * Only department narrows staff. A circular to "all" for one class still reaches every employee of
 * the institute whose department fits.
 */
const reachesStaff = (circular: Circular, employee: Employee) =>
  circular.circular_to !== 'student' &&
  circular.institute_id === employee.institute_id &&
  fits(circular.department_id, employee.department_id, ...employee.other_departments);

/**
 * A student's stream is what a circular calls department. All five places must fit, and open ones
 * do.
 */
const reachesStudent = (circular: Circular, student: Student) =>
  circular.circular_to !== 'employee' &&
  circular.institute_id === student.institute_id &&
  fits(circular.department_id, student.stream_id) &&
  (['shift_id', 'class_id', 'semester_id', 'section_id'] as const).every((of) => fits(circular[of], student[of]));

/** The circulars that everybody has been told of on the first day. */
const firstOnes = (world: World): Circular[] =>
  world.institutes.flatMap(({ id: institute_id }) => {
    // The notifications are tied to an institute only through their users, so these are looked up
    // first.
    const people = world.users.filter((one) => one.institute_id === institute_id);
    const told = notificationsIn(world).filter(
      ({ type, user_id }) => type === 'Circular' && people.some(({ id }) => id === user_id),
    );
    // Each reader has a copy of their own; copies with the same title become one circular.
    const titles = [...new Set(told.map((one) => one.notification_title))];
    const first = titles.map((title, at) => {
      const id = world.newId();
      const copies = told.filter((one) => one.notification_title === title);
      // The circular gets its id only now, so the copies are linked to it afterwards.
      for (const one of copies) one.item = { kind: CIRCULAR.name, id };
      return {
        id,
        institute_id,
        users_id: people.find(({ role }) => role === 'SCH_PRINCIPAL')!.id,
        circular_no: at + 1,
        circular_to: 'all',
        circular_subject: title,
        circular_contents: copies[0]!.notification_description ?? '',
        circular_reference_no: `V-${at + 1}`,
        circular_date: copies[0]!.created_at.slice(0, 10),
        circular_attachment: null,
        ...placeOf({}),
      };
    });
    // Numbers rise in the order of the notifications; turned round, three circulars stand as 3, 2,
    // 1, which fits the new ones put in front later.
    return first.reverse();
  });

const circularsIn = (world: World): Circular[] => (world.items[CIRCULAR.name] ??= firstOnes(world));

/** What a list sends: a row for each circular, with all that it refers to. */
const rowOf = (circular: Circular, { world, origin }: Ask) => {
  const { firstname, lastname } = byId(world.users, circular.users_id)!;
  return {
    Circular: [
      {
        ...circular,
        UserRef: {
          firstname,
          middlename: null,
          lastname,
          employee_image: `${origin}resize/200x200/userprofile_images/${firstname}.png`,
        },
        StreamRef: byId(world.streams, circular.department_id),
        ShiftRef: byId(world.shifts, circular.shift_id),
        ClassRef: byId(world.classes, circular.class_id),
        SemesterRef: byId(world.semesters, circular.semester_id),
        SectionRef: byId(world.sections, circular.section_id),
      },
    ],
  };
};

/** Staff find what is for them or by them, an administrator everything, a parent what is for the child. */
function isFor({ user, fields: { query }, world }: Ask, circular: Circular) {
  // The order matters: an administrator is let through before the narrower test for employees. For
  // a parent the first student of the section in the query stands for the child; if there is none,
  // nothing is shown.
  if (user.role === 'SCH_ADMIN') return circular.institute_id === user.institute_id;
  const employee = byId(world.employees, user.employee_id);
  if (employee) return circular.users_id === user.id || reachesStaff(circular, employee);
  const student = world.students.find((one) => same(one.section_id, query.section_id));
  return !!student && reachesStudent(circular, student);
}

/**
 * Reference numbers are unique within an institute, so two institutes may both have V-1.
 */
const isTaken = ({ fields, world }: Ask) =>
  circularsIn(world).some(
    (one) => same(one.institute_id, fields.institute_id) && one.circular_reference_no === fields.circular_reference_no,
  );

export const circulars: Routes = {
  'api/circular/getCircularNumber': ({ fields: { institute_id }, world }) => {
    const numbers = circularsIn(world)
      .filter((one) => same(one.institute_id, institute_id))
      .map(({ circular_no }) => circular_no);
    // The highest number, not how many there are: 1, 2 and 5 give "5". Without any, Math.max would
    // give -Infinity, hence null.
    return ok(numbers.length ? { circular_no: String(Math.max(...numbers)) } : null);
  },
  'api/circular/checkRefNo': (ask) => ({ success: !isTaken(ask), message: 'Checked' }),
  'api/circular': (ask) => {
    const { fields, files, world, user } = ask;
    // Comes before the file is kept and the list changed, so a refused circular leaves no trace.
    if (isTaken(ask)) return refuse('This reference number is taken');
    const circular: Circular = {
      id: world.newId(),
      institute_id: Number(fields.institute_id),
      users_id: user.id,
      circular_no: Number(fields.circular_no),
      circular_to: fields.user_type.toLowerCase(),
      circular_subject: fields.circular_subject,
      circular_contents: fields.circular_contents,
      circular_reference_no: fields.circular_reference_no,
      circular_date: fields.circular_date,
      circular_attachment: files[0] ? keepFile(ask, CIRCULAR.folder, files[0]) : null,
      ...placeOf(fields),
    };
    circularsIn(world).unshift(circular);
    const students = world.students.filter((one) => reachesStudent(circular, one));
    // Parents are sought among the users, not through each child, so one with two children there
    // is told once.
    const readers = [
      ...world.employees.filter((one) => reachesStaff(circular, one)),
      ...students,
      ...world.users
        .filter(({ id }) => students.some((one) => one.parent_id === id))
        .map(({ id }) => ({ user_id: id })),
    ];
    // Must follow `circularsIn`: had the first list not been made yet, this notification would be
    // taken for one of the first day and yield a second circular.
    tell(world, readers, CIRCULAR.name, circular.id, circular.circular_subject, fields.notification);
    return ok();
  },
  'api/circular/getCircularWithinInstitute': (ask) =>
    page(
      circularsIn(ask.world)
        .filter((one) => isFor(ask, one))
        .map((one) => rowOf(one, ask)),
      ask.fields,
    ),
  'api/circular/notificationCount': (ask) => {
    // Called for its effect alone: the first call makes the circulars and links the notifications
    // to them before anything is counted.
    circularsIn(ask.world);
    return counts(CIRCULAR)(ask);
  },
};
