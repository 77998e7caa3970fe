/*
 * Records, lists and deletes late arrivals and early departures. The three routes share one list
 * in world.items.arrivals, which `entries` fills with samples the first time it is asked and hands
 * out unchanged after that. Nothing sorts the list later, so its order is that in which entries
 * were put in.
 */
import dayjs from 'dayjs';
import { ok, page, type Routes, refuse } from './reply';
import { byId, type Student, same, type World } from './world';

interface Entry {
  id: number;
  student: Student;
  type: string;
  date: string;
  time: string;
  description: string;
}

/**
 * Picked by n % 3, as the type is: the third text goes with every early departure, so the order
 * matters.
 */
const REASONS = ['Missed the bus.', '', 'Dentist at noon. Her aunt picks her up at the gate and has shown her card.'];

/** Who came late or left early in the last weeks: a dozen of each institute, the newest first. */
const entries = (world: World): Entry[] =>
  (world.items.arrivals ??= world.institutes.flatMap(({ id }) =>
    world.students
      .filter((one) => one.institute_id === id)
      .slice(1, 13)
      .map((student, n) => ({
        id: world.newId(),
        student,
        type: n % 3 === 2 ? 'Early Departure' : 'Late Arrival',
        date: dayjs()
          .subtract(n + 1, 'day')
          .format('YYYY-MM-DD'),
        time: n % 3 === 2 ? '11:45' : `08:${10 + n}`,
        description: REASONS[n % 3]!,
      })),
  ));

/** Which students came late or left early. */
export const arrivals: Routes = {
  'api/studentarrivaldeparture/addStudentArrivalDeparture': ({ fields, world }) => {
    // The id may come alone or in a list: 7 and [7, 8] both give 7, so one entry is made for one
    // student.
    const student = byId(world.students, [fields.student_id].flat()[0]);
    if (!student) return refuse('This student is not known');
    const { type, date, time, description } = fields;
    // Put in front, so that the newest stays first.
    entries(world).unshift({ id: world.newId(), student, type, date, time, description });
    return ok();
  },
  'api/studentarrivaldeparture/fetchAllStudentArrivalDepartureWithinInstitute': ({ fields, world }) =>
    page(
      entries(world)
        .filter(({ student }) => same(student.institute_id, fields.query.institute_id))
        .map(({ student, ...entry }) => ({ ...entry, student_details: student })),
      fields,
    ),
  'api/studentarrivaldeparture/deleteStudentArrivalDeparture/': ({ tail, world }) => {
    const entry = byId(entries(world), tail);
    if (!entry) return refuse('This entry is not known');
    // indexOf gives -1 for what isn't in the list, and splice would then drop the last entry;
    // hence the refusal before it.
    entries(world).splice(entries(world).indexOf(entry), 1);
    return ok(undefined, { message: 'The entry has been deleted' });
  },
};
