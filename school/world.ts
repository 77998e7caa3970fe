/*
 * Builds two institutes with their classes and people, and holds the state that the request
 * handlers share. makeWorld works from fixed lists and index arithmetic, so each call gives the
 * same ids and names. Its steps depend on their order: classes need streams, semesters need
 * classes, sections need both, and students need sections. Handlers read the arrays, keep rows of
 * their own in items and draw new ids from newId. The helpers same and byId compare ids as text,
 * so that an id from a request matches a number.
 */
import type { Upload } from './reply';

/**
 * The made-up school and college: who learns and teaches there, and in which classes. Everything is made anew for each
 * start and for each test.
 */
export interface Institute {
  id: number;
  name: string;
  institute_type: string;
  attendance: 'day_wise' | 'subject_wise';
}

export interface User {
  id: number;
  username: string;
  role: string;
  institute_id: number;
  firstname: string;
  lastname: string;
  /**
   * Set for staff only, as student_id is for students only; a parent's account has neither.
   */
  employee_id?: number;
  student_id?: number;
  accessToken: string;
  access: string;
}

export interface SchoolClass {
  id: number;
  /**
   * Repeats id, so that a class can be read under either name; section_id does the same for a
   * section.
   */
  class_id: number;
  class_name: string;
  /**
   * Holds the text 0 or 1, not a boolean; both are truthy, so compare it with the text.
   */
  semester_enable: string;
  stream_id: number;
  shift_id: number;
  institute_id: number;
}

export interface Section {
  id: number;
  section_id: number;
  section_name: string;
  class_id: number;
  /**
   * Set only where the class is taught in semesters; a student of any other section has null
   * instead.
   */
  semester_id?: number;
}

export interface Student {
  id: number;
  user_id: number;
  first_name: string;
  last_name: string;
  roll_number: string;
  register_number: string;
  gender: 'Male' | 'Female';
  mobile_no: string;
  institute_id: number;
  academic_id: number;
  stream_id: number;
  shift_id: number;
  class_id: number;
  semester_id: number | null;
  section_id: number;
  /** The parent's user id. */
  parent_id?: number;
}

export interface Employee {
  id: number;
  user_id: number;
  first_name: string;
  middle_name: string | null;
  last_name: string;
  department_id: number;
  /** Where the employee works besides. */
  other_departments: number[];
  institute_id: number;
  employee_image: string;
}

/**
 * These ids are factors in the ids of streams, shifts, subjects and years. Id 1 also stands for
 * the school in the names below; any other id is named as a college.
 */
const institutes: Institute[] = [
  { id: 1, name: 'Veltmoor International School', institute_type: 'school', attendance: 'day_wise' },
  { id: 2, name: 'Veltmoor College', institute_type: 'college', attendance: 'subject_wise' },
];

/** The current academic year of each institute. */
export const yearOf = (institute_id: number) => 2600 + institute_id;

const FIRST = [
  'Mira',
  'Jonas',
  'Aisha',
  'Leon',
  'Priya',
  'Tomas',
  'Elena',
  'Omar',
  'Sofia',
  'Noah',
  'Hana',
  'Ivan',
  'Lucia',
  'Kofi',
  'Nora',
];
const LAST = ['Varga', 'Okafor', 'Lindqvist', 'Rahman', 'Costa', 'Petrov', 'Tanaka', 'Moreau', 'Singh', 'Novak'];
const SUBJECTS = ['Mathematics', 'English', 'Science', 'History', 'Geography'];

export function makeWorld() {
  // Gives the streams 11 and 12 to the school, 21 and 22 to the college. Staff departments are
  // worked out by the same rule, so both must change together.
  const streams = institutes.flatMap(({ id }) => [
    { id: id * 10 + 1, department_name: id === 1 ? 'Middle School' : 'Engineering', institute_id: id },
    { id: id * 10 + 2, department_name: id === 1 ? 'High School' : 'Commerce', institute_id: id },
  ]);
  const shifts = institutes.flatMap(({ id }) => [
    { id: id * 10 + 1, shift_name: 'Morning', institute_id: id },
    { id: id * 10 + 2, shift_name: 'Afternoon', institute_id: id },
  ]);
  // In each stream a class taught the whole year through, and one in semesters.
  const classes: SchoolClass[] = streams.flatMap((stream, at) =>
    ['0', '1'].map((semester_enable, more) => {
      // The index runs on over the streams of both institutes, so the school has classes 100 to
      // 103 and the college 104 to 107.
      const id = 100 + at * 2 + more;
      // The school's streams stand at 0 and 1, which gives Class 7 and 8, then Class 9 and 10. The
      // college counts within each stream: Engineering 1, Engineering 2.
      const class_name =
        stream.institute_id === 1 ? `Class ${7 + (at % 2) * 2 + more}` : `${stream.department_name} ${more + 1}`;
      // Every class is in the morning shift; the afternoon shift exists without classes.
      const shift_id = stream.institute_id * 10 + 1;
      return {
        id,
        class_id: id,
        class_name,
        semester_enable,
        stream_id: stream.id,
        shift_id,
        institute_id: stream.institute_id,
      };
    }),
  );
  // Class 101 gets the semesters 1011 and 1012. Its sections are 1015 and 1016: they start at 5
  // and so stay clear of the semester ids.
  const semesters = classes
    .filter((one) => one.semester_enable === '1')
    .flatMap((one) => [1, 2].map((n) => ({ id: one.id * 10 + n, semester_name: `Semester ${n}`, class_id: one.id })));
  const sections: Section[] = classes.flatMap((one) => {
    // Section A takes the first semester and section B the second. A class without semesters finds
    // an empty list here, so its sections have an undefined semester_id.
    const halves = semesters.filter((semester) => semester.class_id === one.id);
    return ['A', 'B'].map((section_name, at) => {
      const id = one.id * 10 + 5 + at;
      return {
        id,
        section_id: id,
        section_name,
        class_id: one.id,
        semester_id: halves[at]?.id,
      };
    });
  });
  const subjects = institutes.flatMap(({ id }) =>
    SUBJECTS.map((subject_name, at) => ({ id: id * 100 + at, subject_name, institute_id: id })),
  );

  const users: User[] = [];
  const employees: Employee[] = [];
  const students: Student[] = [];
  const user = (role: string, username: string, institute_id: number, firstname: string, lastname: string) => {
    // The id comes from the number of accounts so far, so each account must be pushed before the
    // next is made. The tokens are built from the username, which therefore has to be unique too.
    const id = 9000 + users.length;
    const one: User = {
      id,
      username,
      role,
      institute_id,
      firstname,
      lastname,
      accessToken: `token-${username}`,
      access: `access-${username}`,
    };
    users.push(one);
    return one;
  };
  const staff = (
    role: string,
    username: string,
    institute_id: number,
    first: string,
    last: string,
    departments = [1, 2],
  ) => {
    // Turns department numbers into stream ids: 1 and 2 in institute 2 become 21 as the main
    // department and 22 as another. With [1] there are no others.
    const [department_id, ...other_departments] = departments.map((n) => institute_id * 10 + n);
    const one = user(role, username, institute_id, first, last);
    // The account is already in users, but it is the same object, so the id set here shows up
    // there.
    one.employee_id = 500 + employees.length;
    employees.push({
      id: one.employee_id,
      user_id: one.id,
      first_name: first,
      middle_name: null,
      last_name: last,
      department_id: department_id!,
      other_departments,
      institute_id,
      employee_image: `${first}.png`,
    });
  };

  for (const { id } of institutes) {
    // Keeps usernames apart between the institutes: teacher in the school, teacher.college in the
    // college.
    const at = id === 1 ? '' : '.college';
    staff('SCH_TEACHER', `teacher${at}`, id, 'Anna', 'Berg');
    staff('SCH_PRINCIPAL', `principal${at}`, id, 'Ruth', 'Adeyemi');
    staff('SCH_ADMIN', `admin${at}`, id, 'Samuel', 'Ortiz');
    staff('SECURITY_OFFICER', `security${at}`, id, 'Viktor', 'Dahl');
    staff('SCH_TEACHER', `teacher2${at}`, id, 'David', 'Kimura', [1]);
    const parent = user('SCH_PARENT', `parent${at}`, id, 'Clara', 'Halden');
    const [first, second, ...others] = classes.filter((one) => one.institute_id === id);
    // Thirty in the first section, a dozen in the first one of every other class.
    for (const group of [first!, second!, ...others]) {
      // Finds section A, which is made first; the B sections stay without students.
      const section = sections.find((one) => one.class_id === group.id)!;
      for (let n = 0; n < (group === first ? 30 : 12); n++) {
        // The parent's two children are the first students of the first two classes: Mira in one
        // taught all year, Jonas in one with semesters. Both get the parent's surname and id.
        const own = n === 0 && !others.includes(group);
        // First names advance by one and last names by three, so a pair comes back only after 30
        // students, the size of the largest section. Student 1 of class 100 takes entries 11 and
        // 3: Ivan Rahman.
        const first_name = own ? (group === first ? 'Mira' : 'Jonas') : FIRST[(n + group.id) % FIRST.length]!;
        const last_name = own ? 'Halden' : LAST[(n * 3 + group.id) % LAST.length]!;
        // Only Mira gets a short username, student or student.college; the others are named by
        // class and position, so Jonas is student101-0 in the school.
        const name = own && group === first ? `student${at}` : `student${group.id}-${n}`;
        const account = user('SCH_STUDENT', name, id, first_name, last_name);
        account.student_id = 3000 + students.length;
        students.push({
          id: account.student_id,
          user_id: account.id,
          first_name,
          last_name,
          roll_number: String(n + 1),
          register_number: `GR${account.student_id}`,
          gender: n % 2 ? 'Male' : 'Female',
          mobile_no: `555-01${String(n).padStart(2, '0')}`,
          institute_id: id,
          academic_id: yearOf(id),
          stream_id: group.stream_id,
          shift_id: group.shift_id,
          class_id: group.id,
          semester_id: section.semester_id ?? null,
          section_id: section.id,
          parent_id: own ? parent.id : undefined,
        });
      }
    }
  }

  // Lies above the ids built here, so that rows added later can't take one of them. The first new
  // id is 70001.
  let last = 70_000;
  return {
    institutes,
    streams,
    shifts,
    classes,
    semesters,
    sections,
    subjects,
    users,
    employees,
    students,
    /** The rows of each module under its own name. What stands there on the first day, it seeds when it is first asked. */
    items: {} as Record<string, any[]>,
    /** Uploaded files by the path under which they are read. */
    files: new Map<string, Upload>(),
    // One counter serves all modules, so ids drawn from it are unique across the whole world.
    newId: () => ++last,
  };
}

/**
 * Follows from what makeWorld returns, so a collection added there is part of the type at once.
 */
export type World = ReturnType<typeof makeWorld>;

export const emailOf = (username: string) => `${username}@veltmoor.example`;

/** Whether two ids are one: some come as text. */
export const same = (one: unknown, other: unknown) => String(one) === String(other);

/**
 * Returns the stored row itself, so callers can change it in place, or undefined if no id matches.
 */
export const byId = <Row extends { id: number }>(rows: Row[], id: unknown) => rows.find((row) => same(row.id, id));
