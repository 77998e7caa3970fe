/*
 * Keeps the events of each institute and shows them as lists and calendar entries. They are made
 * on first use and stored in `world.items.events`; from then on each route works on that one
 * array. A request goes through `ofInstitute`, then `rowOf` adds the names behind the ids, and
 * `page` cuts the result.
 */
import { ok, page, type Routes } from './reply';
import { byId, same, type World } from './world';

/**
 * The ids count from 1, so an excursion is type 3, the value that the planning days use.
 */
export const TYPES = ['Sports', 'Music', 'Excursion'].map((event_type_name, at) => ({ id: at + 1, event_type_name }));
/**
 * The list for teachers lets through just id 2.
 */
const FOR = [
  { id: 1, event_for_name: 'Teacher' },
  { id: 2, event_for_name: 'Common to All' },
];

interface Event {
  id: number;
  institute_id: number;
  event_name: string;
  /**
   * An empty text means an event without a type, as for Founders’ Day.
   */
  event_type_id: number | '';
  is_holiday: boolean;
  start_date: string;
  end_date: string;
  event_description: string;
  event_for_id: number;
  incharge_name: string;
}

/** A day of this month. */
const day = (n: number) => {
  const now = new Date();
  // `getMonth` counts from 0, hence the 1 added. The padding turns day 5 of March into "03-05".
  return `${now.getFullYear()}-${String(now.getMonth() + 1).padStart(2, '0')}-${String(n).padStart(2, '0')}`;
};

/**
 * A function, so that the dates are worked out when the events are first made; once stored, they
 * stay.
 */
const firstOnes = (): Omit<Event, 'id' | 'institute_id'>[] => [
  {
    event_name: 'Founders’ Day',
    event_type_id: '',
    is_holiday: true,
    start_date: day(18),
    end_date: day(18),
    event_description: 'The school is closed. The founders’ portrait may be visited.',
    event_for_id: 2,
    incharge_name: 'Ruth Adeyemi',
  },
  {
    event_name: 'Planning of the next term',
    event_type_id: 3,
    is_holiday: false,
    start_date: day(12),
    end_date: day(13),
    event_description: 'Two days by the lake, for all teachers.',
    event_for_id: 1,
    incharge_name: 'Ruth Adeyemi',
  },
  {
    event_name: 'Sports Day',
    event_type_id: 1,
    is_holiday: false,
    start_date: day(5),
    end_date: day(5),
    event_description: 'Running, jumping and a tug-of-war against the parents.',
    event_for_id: 2,
    incharge_name: 'David Kimura',
  },
];

/** The newest first. */
export const eventsIn = (world: World): Event[] =>
  (world.items.events ??= world.institutes.flatMap(({ id }) =>
    firstOnes().map((event) => ({ ...event, id: world.newId(), institute_id: id })),
  ));

/**
 * The filter gives a new array, but the events in it are the stored ones.
 */
export const ofInstitute = (world: World, id: unknown) =>
  eventsIn(world).filter(({ institute_id }) => same(institute_id, id));

/** What an administrator's calendar shows: each entry is a text of its own. */
export const calendarOf = (world: World, institute_id: unknown) =>
  ofInstitute(world, institute_id).map(({ start_date, event_name, is_holiday }) =>
    JSON.stringify({ start: start_date, title: event_name, backgroundColor: is_holiday ? '#B5452E' : '#24718F' }),
  );

/**
 * Copies the event, so the references never get into the store.
 */
const rowOf = (event: Event) => ({
  ...event,
  EventTypeRef: byId(TYPES, event.event_type_id),
  EventForRef: byId(FOR, event.event_for_id),
});

export const events: Routes = {
  'api/eventtype/getEventTypeWithinInstitute1/': () => ok(TYPES),
  'api/events/add': ({ fields, world }) => {
    // The new id comes after the spread and so replaces any id in the request.
    eventsIn(world).unshift({ ...(fields as Event), id: world.newId() });
    return ok();
  },
  'api/events/getEventsWithinInstitute': ({ fields, world }) =>
    page(ofInstitute(world, fields.query.institute_id).map(rowOf), fields),
  // What is for teachers alone isn't told here, whatever the client asks for.
  'api/events/eventsForTeachers': ({ fields, world }) =>
    page(
      ofInstitute(world, fields.institute_id)
        .filter(({ event_for_id }) => event_for_id === 2)
        .map(rowOf),
      fields,
    ),
};
