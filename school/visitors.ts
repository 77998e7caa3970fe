/*
 * Keeps the visitor book of the gate and answers the requests that list, report, add, read, change
 * and delete entries. The book is one list in the world's items, made on first use and kept newest
 * first, as additions go to the front. Adding and changing share written, which turns a request
 * into the fields of a row and stores a photo if one was sent. The fixed choices of purpose and
 * visitor type are numbered from 1, matching the ids in the seeded rows.
 */
import dayjs from 'dayjs';
import { keepFile } from './posts';
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, type World } from './world';

const NAMES = ['greta Lund', 'Paul Mensah', 'Ines Carvalho', 'Yusuf Demir'];

/** A dozen visitors of the last weeks, the newest first. The first one is still here. */
const visitors = (world: World) =>
  (world.items.visitors ??= Array.from({ length: 12 }, (_, at) => {
    // Row 0 came today at 10:05, row 11 eleven days ago. Dayjs values don't change, so adding 40
    // minutes for out_time leaves the time of arrival as it was.
    const came = dayjs().subtract(at, 'day').hour(10).minute(5);
    return {
      id: world.newId(),
      purpose_id: (at % 2) + 1,
      visitor_type_id: (at % 3) + 1,
      visitor_name: NAMES[at % 4],
      visitor_address: `${at + 1} Harbour Street`,
      visitor_mobile_no: `555-02${at}`,
      visitor_reason: at % 2 ? 'Brings the new chairs' : 'Asks about admission',
      visitor_meeting: at % 3 ? 'Ruth Adeyemi' : '',
      // Some come back as they were sent, others as an instant.
      in_time: at % 2 ? came.toISOString() : came.format('YYYY-MM-DD hh:mm A'),
      out_time: at ? came.add(40, 'minute').toISOString() : null,
      visitor_vehicle_no: '',
      profile_image: at % 2 ? 'visitor.png' : '',
    };
  }));

function written(ask: Ask) {
  // These fields are taken out because they aren't part of the row. The id matters most: left in,
  // it would overwrite the fresh id of an addition or change the id of a stored visitor.
  const { id, institute_id, academic_year_id, uploadpath, profile_image_old, ...entry } = ask.fields;
  const [photo] = ask.files;
  // A new photo replaces the picture; without one, the old name that the request sends back is
  // kept, or an empty text if there is none.
  return { ...entry, profile_image: photo ? keepFile(ask, uploadpath, photo) : (profile_image_old ?? '') };
}

/**
 * Ids follow the order of the names: Admission is 1, Delivery 2 and Meeting 3. Inserting a name in
 * the middle would change what stored ids mean.
 */
const choices = (field: string, ...names: string[]) => ok(names.map((name, at) => ({ id: at + 1, [field]: name })));

/** Who comes to the gate. */
export const visitorsAtGate: Routes = {
  'api/frontdeskmasterdata/fetchAllPurpose/': () => choices('purpose_name', 'Admission', 'Delivery', 'Meeting'),
  'api/frontdeskmasterdata/fetchAllVisitorType/': () => choices('visitor_type', 'Parent', 'Supplier', 'Guest'),
  'api/visitorlisting/fetchAll': ({ fields, world }) => page(visitors(world), fields),
  'api/visitorlisting/visitreport': ({ fields, world }) => {
    const { start_date, end_date } = fields;
    // Both forms of in_time begin with YYYY-MM-DD, so ten characters are enough. Dates written
    // like this sort as text in calendar order, and both ends of the range are included.
    const day = ({ in_time }: { in_time: string }) => in_time.slice(0, 10);
    return page(
      visitors(world).filter((one) => day(one) >= start_date && day(one) <= end_date),
      fields,
    );
  },
  'api/visitorlisting/add': (ask) => {
    visitors(ask.world).unshift({ id: ask.world.newId(), ...written(ask) });
    return ok();
  },
  'api/visitorlisting/delete/': ({ tail, world }) => {
    const visitor = byId(visitors(world), tail);
    if (!visitor) return refuse('This visitor is not known');
    // indexOf compares by identity, which works because byId returns the stored row itself and not
    // a copy.
    visitors(world).splice(visitors(world).indexOf(visitor), 1);
    return ok();
  },
  'api/visitorlisting/': (ask) => {
    const visitor = byId(visitors(ask.world), ask.tail);
    if (!visitor) return refuse('This visitor is not known');
    // Reading and changing share this path. A PUT writes over the stored row, keeping fields that
    // the request doesn't name, and the reply shows the result.
    if (ask.method === 'PUT') Object.assign(visitor, written(ask));
    return { success: true, data: visitor };
  },
};
