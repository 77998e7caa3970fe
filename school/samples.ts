/*
 * Fills a world with homework, assignments and lessons by calling the route handlers directly, as
 * if an employee of each institute had posted them. Each sample brings its path, title and text;
 * the place, subject and date are the same for all samples of an institute.
 */
import { assignmentSamples, handInSamples } from './assignments';
import { homeworkSamples } from './homework';
import { lessonSamples } from './lessons';
import { routes } from './routes';
import { byId, type World } from './world';

/**
 * The date is that of UTC: on 2026-09-14 this gives "2026-09-21".
 */
const nextWeek = () => new Date(Date.now() + 7 * 86_400_000).toISOString().slice(0, 10);

/** Posts a few things to the first class of each institute, so that a newcomer finds something to read. */
export function postSamples(world: World, origin: string) {
  for (const { id } of world.institutes) {
    // The first row of the institute. Each institute needs at least one student, employee and
    // subject, or the reads below fail.
    const of = <Row extends { institute_id: number }>(rows: Row[]) => rows.find((row) => row.institute_id === id)!;
    const { stream_id, shift_id, class_id, semester_id, section_id } = of(world.students);
    const { id: employee_id, user_id } = of(world.employees);
    const place = {
      institute_id: id,
      employee_id,
      stream_id,
      department_id: stream_id,
      shift_id,
      class_id,
      section_id,
    };
    for (const [path, title, text] of [...homeworkSamples, ...assignmentSamples, ...lessonSamples])
      routes[path]!({
        method: 'POST',
        path,
        headers: {},
        tail: '',
        files: [],
        user: byId(world.users, user_id)!,
        world,
        origin,
        fields: {
          ...place,
          semester_id,
          subject_id: of(world.subjects).id,
          title,
          description: text,
          syllabus_instructions: text,
          submission_date: nextWeek(),
        },
      });
  }
  // Runs once for the whole world, after the samples of every institute have been posted.
  handInSamples(world);
}
