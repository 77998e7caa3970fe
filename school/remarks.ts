/*
 * Keeps the remarks in `world.items.remarks`, which fills on first use with one remark for each
 * student who has a parent_id. Adding puts a remark at the front, and listing joins each one with
 * its student, stream, class and section as they are at the time of asking. Because the list hangs
 * on the world, a new world starts with fresh remarks.
 */
import { ok, page, type Routes, refuse } from './reply';
import { byId, type Student, same, type World } from './world';

/** What teachers have noted so far, the newest first. */
const remarks = (world: World) =>
  (world.items.remarks ??= world.students
    .filter((student) => student.parent_id)
    .map((student) => ({
      id: world.newId(),
      student_id: student.id,
      created_at: '2026-09-14T09:30:00.000Z',
      behaviour: 'Positive',
      remark: 'Helped a new classmate to find the way around.',
    })));

/** The remarks on some students, as the server lists them. */
export const remarksOn = (world: World, wanted: (student: Student) => boolean) =>
  remarks(world).flatMap((one) => {
    const student = byId(world.students, one.student_id)!;
    if (!wanted(student)) return [];
    return {
      ...one,
      StreamRef: byId(world.streams, student.stream_id),
      ClassRef: byId(world.classes, student.class_id),
      SectionRef: byId(world.sections, student.section_id),
      StudentRef: student,
    };
  });

/**
 * A section's row carries an id apart from its section_id: section 3 goes out as id 50003 with
 * section_id 3.
 */
export const studentRemarks: Routes = {
  'api/subjectallocation/getSectionWithinEmployeeid': ({ fields: { class_id }, world }) =>
    ok(
      world.sections
        .filter((one) => same(one.class_id, class_id))
        .map(({ id, section_name }) => ({ id: id + 50_000, section_id: id, section_name })),
    ),
  'api/studentremark/add': ({ fields, world }) => {
    const student = byId(world.students, fields.student_id);
    if (!student) return refuse('This student is not known');
    // Goes in front because the list is read as newest first, and `page` cuts it in the order in
    // which it stands.
    remarks(world).unshift({
      id: world.newId(),
      student_id: student.id,
      created_at: new Date().toISOString(),
      behaviour: fields.behavior,
      remark: fields.remark_description,
    });
    return ok();
  },
  'api/studentremark/getStudentRemarkWithinInstitute': ({ fields, world }) => {
    const student = byId(world.students, fields.query.student_id);
    if (!student) return refuse('This student is not known');
    // Comparing the objects themselves works because both lookups search the same
    // `world.students`.
    return page(
      remarksOn(world, (one) => one === student),
      fields,
    );
  },
};
