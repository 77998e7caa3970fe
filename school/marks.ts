/*
 * Answers for exam groups, marks, timetables and certificates without storing anything: marks and
 * timetables are calculated from the world's students, sections and subjects, so the same question
 * gives the same result while those stay as they are. An exam group's id contains its section's
 * id, which lets a report find the students from the group alone. marksOf produces the rows behind
 * the mark reports, and schedule those of both timetable routes. Certificates go by their position
 * in a list, which issued hands out and document reads back.
 */
import { type Ask, ok, page, type Route, type Routes, refuse } from './reply';
import { byId, type Student, same, type World } from './world';

/**
 * The position of a name becomes the last digit of the group id, so more than ten names would make
 * sectionOf return a wrong section.
 */
const EXAMS = ['Midterm', 'Final'];
const SUBJECTS = 5;

/** Two exams of every section, each known by its place and the section's id. */
const groupsOf = (section_id: unknown, world: World) => {
  // Section 12 gets the groups 120 and 121, and sectionOf turns either back into 12.
  const section = byId(world.sections, section_id);
  return EXAMS.map((group_name, at) => ({
    exam_group_id: Number(section_id) * 10 + at,
    ExamGroupRef: { group_name, ClassRef: byId(world.classes, section?.class_id) },
  }));
};
const sectionOf = (exam_group_id: unknown) => Math.floor(Number(exam_group_id) / 10);

const subjectsOf = (institute_id: number, world: World) =>
  world.subjects.filter((one) => one.institute_id === institute_id).slice(0, SUBJECTS);

/** What a student got. One was absent on the day of the third paper. */
const marksOf = (student: Student, exam_group_id: unknown, world: World) =>
  subjectsOf(student.institute_id, world).map((subject, at) => {
    // Spreads the marks over 20 to 50 without chance: student 3, second subject, group 121 gives
    // 21 + 11 + 121 = 153, remainder 29, so 49. The grade drops a letter for each full 8 marks
    // below 50: 49 is an A and 20, the lowest, a D, so the index stays within the four letters.
    const marks = 20 + ((student.id * 7 + at * 11 + Number(exam_group_id)) % 31);
    const absent = student.roll_number === '4' && at === 2;
    // marks_obtained is text for an absence and for the first subject, and a number otherwise.
    return {
      student_id: student.id,
      subject_id: subject.id,
      SubjectsRef: subject,
      StudentsRef: student,
      marks_obtained: absent ? 'AB' : at ? marks : `${marks}.5`,
      total_marks: 50,
      grade: absent ? '' : 'ABCD'[Math.floor((50 - marks) / 8)],
      remarks: at === 1 ? 'Reads a lot, and writes better every month' : null,
    };
  });

const studentsIn = (section_id: unknown, world: World) =>
  world.students.filter((student) => same(student.section_id, section_id));

/**
 * The limits 250 and 100 match five subjects of 50 and 20 marks and have to change along with
 * SUBJECTS. The Midterm falls in month 02 and the Final in 03, one subject a day from the 1st; the
 * fixed zero before the day holds for at most nine subjects.
 */
const schedule = (group_name: string, at: number, student: Student, world: World) => ({
  id: student.section_id * 10 + at,
  ExamGroupRef: {
    group_name,
    exam_name: at ? null : 'Written exam',
    exam_max_marks: 250,
    exam_min_marks: at ? null : 100,
    ClassRef: byId(world.classes, student.class_id),
    ExamGroupItemsRef: [{ SectionRef: byId(world.sections, student.section_id) }],
  },
  ExamScheduleItemsRef: subjectsOf(student.institute_id, world).map((SubjectsRef, day) => ({
    SubjectsRef,
    max_marks: 50,
    min_marks: 20,
    start_date: `2027-0${at + 2}-0${day + 1}T09:00:00`,
    end_date: `2027-0${at + 2}-0${day + 1}T14:30:00`,
  })),
});

/**
 * The position is the certificate's id, so reordering the names changes what an id already handed
 * out refers to.
 */
const CERTIFICATES = ['Bonafide', 'Sports Day'];

const document = ({ fields, world, origin }: Ask) => {
  // The id may be a number or its text, since both index the array alike; one outside the list
  // finds nothing and is refused.
  const certificate_name = CERTIFICATES[fields.certificate_id];
  if (!certificate_name) return refuse('This certificate is not known');
  return ok({
    InstitutionDetailsRef: {
      logo: `${origin}resize/200x200/logo/School.png`,
      name: byId(world.institutes, fields.institute_id)?.name,
      address: '1 Harbour Street, Veltmoor',
      phone: '555-0100',
    },
    CertificateRef: { certificate_name },
    certificate_template: '<p>This certifies&nbsp;that the pupil</p><p>took <b>part</b><br>with joy &amp; success.</p>',
    certificate_subtype: 'Original',
  });
};

/** The earlier client names nothing but the certificate: there, its id also says whose institute it is of. */
const issued =
  (idOf: (at: number, institute_id?: number) => number | string): Route =>
  ({ tail, world }) =>
    ok(
      CERTIFICATES.map((certificate_name, at) => ({
        certificate_id: idOf(at, byId(world.students, tail)?.institute_id),
        certificate_issue_date: '2026-03-01T10:00:00.000Z',
        CertificateRef: { certificate_name },
      })),
    );

/** Exams that were written on paper: when, with which marks, and what the school certifies. */
export const marks: Routes = {
  'api/reportcenter/getExamGroupWithinSection': ({ fields, world }) => ok(groupsOf(fields.section_id, world)),
  'api/reportcenter/getOneStudentDetails': ({ fields, world }) => {
    const student = byId(world.students, fields.student_id);
    return student ? ok(marksOf(student, fields.exam_group_id, world)) : refuse('This student is not known');
  },
  'api/reportcenter/getSubjectWithExamGroup': ({ fields, world }) =>
    ok(
      subjectsOf(Number(fields.institute_id), world).map((SubjectsRef) => ({
        subject_id: SubjectsRef.id,
        SubjectsRef,
      })),
    ),
  'api/reportcenter/getExamWiseReport': ({ fields, world }) =>
    ok(undefined, {
      reportItemsData: studentsIn(sectionOf(fields.exam_group_id), world).flatMap((student) =>
        marksOf(student, fields.exam_group_id, world),
      ),
    }),
  'api/reportcenter/getStudentWithinExam': ({ fields, world }) => ok([studentsIn(fields.section_id, world)]),
  'api/reportcenter/getSubjectsWithExam': ({ fields, world }) =>
    ok(
      studentsIn(fields.section_id, world).flatMap((student) =>
        marksOf(student, fields.exam_group_id, world).filter((row) => same(row.subject_id, fields.subject_id)),
      ),
    ),
  'api/reportcenter/getAllSubjectsWithinExam': () => ok([]),
  'api/reportcenter/getAssessmentGroup': () => ok([]),
  'api/reportcenter/getStudents': () => ok([]),
  'api/reportcenter/getSubjects': () => ok([]),
  'api/reportcenter/fetchAll/': ({ fields, world }) =>
    ok(
      world.students
        .filter(({ class_id }) => same(class_id, fields.class_id))
        .map((StudentRef, at) => ({ StudentRef, credit_points: `${(at % 8) + 2}.5` })),
    ),
  'api/common/getSubjectwithClassAndSection': ({ fields, world }) =>
    ok(subjectsOf(Number(fields.institute_id), world).map((SubjectRef) => ({ SubjectRef }))),

  'api/examscheduling/getStudentWithinExamSchedule/': ({ tail, world }) => {
    const [pages, , user_id] = tail.split('/');
    const student = world.students.find((one) => same(one.user_id, user_id));
    return page(student ? EXAMS.map((name, at) => schedule(name, at, student, world)) : [], { pages });
  },
  'api/examscheduling/fetchAll/': ({ tail, world }) => {
    const [pages, , , institute_id] = tail.split('/');
    // One student stands for each section, and a section without students drops out because
    // flatMap flattens the empty array. Each section that remains for the institute gives two
    // rows, one per exam.
    const first = world.sections.flatMap(({ id }) => studentsIn(id, world)[0] ?? []);
    const rows = first
      .filter((student) => same(student.institute_id, institute_id))
      .flatMap((student) => EXAMS.map((name, at) => schedule(name, at, student, world)));
    return page(rows, { pages });
  },

  'api/generatecertificate/student/': issued((at) => at),
  'v1/generatecertificate/student/': issued((at, institute_id) => `${institute_id}-${at}`),
  'v1/users/getStudentProfile': ({ fields, world }) => {
    const student = world.students.find(({ user_id }) => same(user_id, fields.id));
    // Spread after the student below, so these values replace those of the same name.
    const family = { father_name: 'Erik Halden', mother_name: 'Clara Lind', ClassRef: { class_name: 'Class 7' } };
    return ok({
      studentData: student && { ...student, ...family },
      classTeacherData: { EmployeeRef: { first_name: 'Anna', last_name: 'Berg' } },
    });
  },
  'api/customcertificate/viewcertificate': document,
  'api/customcertificate/viewcertificate/': (ask) => {
    // Undoes the id made by the v1 list: 5-1 means institute 5 and the second certificate, Sports
    // Day. Both parts are passed on as fields, so document works as it does for the other path.
    const [institute_id, certificate_id] = ask.tail.split('-');
    return document({ ...ask, fields: { certificate_id, institute_id } });
  },
};
