/*
 * Serves assignments through the handlers of ./posts, all given the same kind, and looks after
 * what students hand in. Those rows lie in world.items.Submission, where the assignment (pageid)
 * and the student together tell one from another. Handing in writes a row, a teacher's marks go
 * into that same row, and two lists read it, by student or by assignment.
 */
import { add, counts, type Kind, keepFile, list, type Sample } from './posts';
import { ok, page, type Routes } from './reply';
import { same, type World } from './world';

/**
 * The folder serves twice: it is part of the kind, and files that students hand in are kept there
 * too.
 */
const ASSIGNMENT: Kind = { name: 'Assignment', folder: 'assignment_attachment', more: () => ({ marks: 20 }) };

export const assignmentSamples: Sample[] = [
  [
    'api/assignment/add',
    'A model of the solar system',
    '<p>Build it from <b>what you find at home</b>. Send a photo.</p>',
  ],
];

/** A dozen of the class have been quick, so that a newcomer finds something to mark. */
export function handInSamples({ items, students }: World) {
  // The assignments must be in `items` before this runs, and any submissions already there are
  // replaced. The first student of each section is passed over and so has nothing handed in: a
  // section of 30 gives 12 rows for each assignment, one of 5 gives 4.
  items.Submission = items.Assignment!.flatMap(({ id, section_id }) =>
    students
      .filter((one) => one.section_id === section_id)
      .slice(1, 13)
      .map(({ id: student_id, first_name, last_name }) => ({
        pageid: id,
        student_id,
        student_firstname: first_name,
        student_lastname: last_name,
        attachments: [`${first_name}.png`],
        submission_date: new Date().toISOString(),
        marks_obtain: null,
        marks: null,
      })),
  );
}

/** Assignments, what students hand in, and the marks for it. */
export const assignments: Routes = {
  'api/assignment/TeacherUploadAssignment': add(ASSIGNMENT),
  'api/assignment/add': add(ASSIGNMENT),
  'api/assignment/TeacherViewAssignment': list(ASSIGNMENT),
  'api/assignment': list(ASSIGNMENT),
  'api/assignment/notificationCount': counts(ASSIGNMENT),

  'api/assignment/sendAssignmentToTeacher': (ask) => {
    const { pageid, student_id, student_firstname, student_lastname, submission_date } = ask.fields;
    // Keeps every row that differs in assignment or in student. With rows (3, 7), (3, 8) and (4,
    // 7), student 7 handing in for 3 again leaves the last two.
    const others = (ask.world.items.Submission ?? []).filter(
      (one) => !same(one.pageid, pageid) || !same(one.student_id, student_id),
    );
    const attachments = ask.files.map((file) => keepFile(ask, ASSIGNMENT.folder, file));
    const submission = { pageid, student_id, student_firstname, student_lastname, submission_date, attachments };
    // The new row takes the place of the earlier one and starts without marks, even if that one
    // had been marked.
    ask.world.items.Submission = [...others, { ...submission, marks_obtain: null, marks: null }];
    return ok();
  },
  /** All that one student has handed in, whatever it was for. */
  'api/assignment/fetchAllWithfilter': ({ fields: { query }, world }) =>
    page(
      (world.items.Submission ?? []).filter((one) => same(one.student_id, query.query.student_id)),
      query,
    ),
  'api/assignment/fetchAllWithoutfilter': ({ fields: { id, query }, world }) =>
    page(
      (world.items.Submission ?? []).filter((one) => same(one.pageid, id)),
      query,
    ),
  'api/assignment/addAssignmentMarks': ({ fields: { id, items }, world }) => {
    for (const { student_id, marks_obtain } of items) {
      const one = world.items.Submission?.find((row) => same(row.pageid, id) && same(row.student_id, student_id));
      Object.assign(one, { marks_obtain });
    }
    return ok(items);
  },
};
