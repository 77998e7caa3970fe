/*
 * Records meetings to which students and their parents are invited, and lists them for an employee
 * or a student, along with lookups of classes and sections. Meetings sit in world.items.meetings,
 * filled with one per institute on first use. Adding puts a meeting at the front and then tells
 * the students and parents; the number lookup relies on that order.
 */
import { tell } from './notifications';
import { ok, page, type Routes } from './reply';
import { byId, same, type World } from './world';

const KIND = 'PTM';

interface Meeting {
  id: number;
  ptm_no: number;
  title: string;
  description: string;
  meeting_date: string;
  created_at: string;
  institute_id: number;
  employee_id: number;
  stream_id: number;
  /**
   * This and the next two are lists despite their singular names, because one meeting can span
   * several classes, sections and students.
   */
  class_id: number[];
  section_id: number[];
  student_id: number[];
}

/** Each school's first teacher has invited the parents of three students. */
const firstOnes = (world: World): Meeting[] =>
  world.institutes.map(({ id: institute_id }) => {
    const students = world.students.filter((one) => one.institute_id === institute_id).slice(0, 3);
    // The meeting takes its class and section from the first of the three, so each institute needs
    // at least one student, and below at least one employee.
    const { stream_id, class_id, section_id } = students[0]!;
    return {
      id: world.newId(),
      ptm_no: 1,
      title: 'How the term went',
      description: 'Bring your questions. There is tea.',
      meeting_date: new Date(Date.now() + 7 * 86_400_000).toISOString().slice(0, 10),
      created_at: new Date().toISOString(),
      institute_id,
      employee_id: world.employees.find((one) => one.institute_id === institute_id)!.id,
      stream_id,
      class_id: [class_id],
      section_id: [section_id],
      student_id: students.map(({ id }) => id),
    };
  });

/** The newest first. */
export const meetingsIn = (world: World): Meeting[] => (world.items.meetings ??= firstOnes(world));

/** A meeting as the lists give it, with an entry for each of these students. */
const rowOf = (meeting: Meeting, world: World, students = meeting.student_id) => ({
  classObj: meeting.class_id,
  sectionObj: meeting.section_id,
  studentdetail: students.map((id) => {
    // Class, section and semester are looked up from the student, as the meeting itself holds only
    // lists of classes and sections and no semester.
    const student = byId(world.students, id)!;
    return {
      ...meeting,
      StreamRef: byId(world.streams, meeting.stream_id),
      ClassRef: byId(world.classes, student.class_id),
      SectionRef: byId(world.sections, student.section_id),
      SemesterRef: byId(world.semesters, student.semester_id),
      StudentRef: student,
    };
  }),
});

export const meetings: Routes = {
  /** A row for each class that a teacher looks after. */
  'api/assignclassteacher/withinEmployeeID/': ({ tail, world }) => {
    const employee = byId(world.employees, tail);
    // When no employee is found the optional chain ends in undefined, so no class passes and the
    // list is empty.
    const own = world.classes.filter(({ stream_id }) =>
      employee?.other_departments.concat(employee.department_id).includes(stream_id),
    );
    return ok(
      own.map(({ id, stream_id }) => ({
        class_id: id,
        department_id: stream_id,
        DepartmentRef: byId(world.streams, stream_id),
      })),
      { success: true },
    );
  },
  'api/section/getSectionWithinInstitute/': ({ tail, world }) =>
    ok(world.sections.filter(({ class_id }) => same(byId(world.classes, class_id)!.institute_id, tail))),
  'api/parentteachermeeting/getMeetingNumber': ({ fields: { institute_id }, world }) => {
    // The first match is the institute's latest meeting, because new ones go to the front.
    const last = meetingsIn(world).find((meeting) => same(meeting.institute_id, institute_id));
    return ok(last ? { ptm_no: String(last.ptm_no) } : null);
  },
  'api/parentteachermeeting/add': ({ fields, world }) => {
    // The id and the date stand after the spread, so values of the same name in the body cannot
    // replace them.
    const meeting = { ...fields, id: world.newId(), created_at: new Date().toISOString() } as Meeting;
    meetingsIn(world).unshift(meeting);
    // includes compares strictly, so student_id must be an array of numbers and not of texts.
    const students = world.students.filter(({ id }) => meeting.student_id.includes(id));
    const parents = students.flatMap(({ parent_id }) => (parent_id ? [{ user_id: parent_id }] : []));
    tell(world, [...students, ...parents], KIND, meeting.id, meeting.title, fields.notification);
    return ok();
  },
  'api/parentteachermeeting/getPTMWithinQueryPaginate_mobile': ({ fields, world }) =>
    page(
      meetingsIn(world)
        .filter(({ employee_id }) => same(employee_id, fields.employee_id))
        .map((meeting) => rowOf(meeting, world)),
      fields,
    ),
  'api/parentteachermeeting/getPTMWithinQueryPaginate': ({ fields, world }) => {
    // Converted because includes would not find the text 57 among numbers. Handing only this
    // student to rowOf gives one entry in studentdetail instead of one for each student invited.
    const student = Number(fields.query.student_id);
    return page(
      meetingsIn(world)
        .filter(({ student_id }) => student_id.includes(student))
        .map((meeting) => rowOf(meeting, world, [student])),
      fields,
    );
  },
};
