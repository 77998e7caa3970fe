import { routes } from './routes';
import { byId, type World } from './world';

const nextWeek = () => new Date(Date.now() + 7 * 86_400_000).toISOString().slice(0, 10);

const POSTS = [
  ['api/homework/add', 'Fractions, page 42', 'Exercises 1 to 6. Show how you got there.'],
  ['api/homework/add', 'Reading diary', 'Half a page on the chapter that you liked best.'],
  ['api/classwork/add', 'Measuring the school yard', 'Bring your notes to the next lesson.'],
  ['api/syllabus', 'Autumn term', 'Numbers, fractions and first steps in geometry.'],
  ['api/notes/add', 'How to read a map', 'Scale, legend and north arrow on one sheet.'],
] as const;

/** Posts a few things to the first class of each institute, so that a newcomer finds something to read. */
export function postSamples(world: World, origin: string) {
  for (const { id } of world.institutes) {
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
    for (const [path, title, text] of POSTS)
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
}
