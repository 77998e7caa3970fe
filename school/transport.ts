/*
 * Answers the school bus requests from four arrays (vehicles, drivers, routes and destinations)
 * that live together in one object of the world's items. The handlers for listing, adding and
 * deleting come from three factories that take the name of an array, so the path table mostly
 * pairs a path with a kind. They reach the rows through transportOf, which fills the arrays on the
 * first request and hands out the same object afterwards. Changes made in place therefore last as
 * long as the world does.
 */
import { keepFile } from './posts';
import { type Ask, ok, page, type Routes, refuse } from './reply';
import { byId, same, type World } from './world';

/**
 * Vehicles and drivers are both made from this list, and each route takes the vehicle at its own
 * position. PLACES must therefore not be longer than this list, or a route would look for a
 * vehicle that isn't there.
 */
const NAMES = ['Rosa Albers', 'Viktor Dahl', 'Samira Bensaid'];
const PLACES = ['Harbour', 'Old Town', 'Lake Road'];

interface Transport {
  vehicles: any[];
  drivers: any[];
  routes: any[];
  destinations: any[];
}

/** Three buses, each with its driver and its route, and what has been entered since. */
function transportOf(world: World): Transport {
  // The items hold lists of rows, so the one object with the four arrays is kept as the first row
  // of such a list. Later calls return it before any new id is drawn.
  world.items.transport ??= [];
  const [known] = world.items.transport;
  if (known) return known;
  const of = { institute_id: 1 };
  const vehicles = NAMES.map((contact_person, n) => ({
    ...of,
    id: world.newId(),
    vehicle_no: `VM 20${n + 1}`,
    no_seats: 30 + n * 10,
    maximum_allowed: 28 + n * 10,
    vehicle_type: ['ownership', 'contract', 'Battery'][n],
    fuel_type: ['Diesel', 'CNG', 'Petrol'][n],
    contact_person,
    insurance_renewal_date: `2027-0${n + 2}-01T00:00:00.000Z`,
  }));
  // Drivers and routes come after the vehicles because they carry the vehicles' new ids.
  const drivers = NAMES.map((name, n) => ({
    ...of,
    id: world.newId(),
    name,
    license_number: `77120${n}`,
    phone: `555010${n}`,
    vehicle_id: vehicles[n]!.id,
  }));
  const routes = PLACES.map((route_start_place, n) => ({
    ...of,
    id: world.newId(),
    route_start_place,
    route_stop_place: 'School',
    vehicle_id: vehicles[n]!.id,
  }));
  // Only the first two routes get a destination, so the next number offered at first is 3. The
  // stops of each start at 07:10, 07:18 and 07:26; their rates are null, 45 and 50.
  const destinations = routes.slice(0, 2).map(({ id }, n) => ({
    ...of,
    id: world.newId(),
    route_id: id,
    destination_no: n + 1,
    items: ['Mill Bridge', 'Market', 'Station'].map((pickup_drop, at) => ({
      pickup_drop,
      start_time: `07:${10 + at * 8} AM`,
      stop_time: `02:${30 + at * 8} PM`,
      rate: at ? 40 + at * 5 : null,
    })),
  }));
  world.items.transport.push({ vehicles, drivers, routes, destinations });
  return world.items.transport[0];
}

type Kind = keyof Transport;

/** The path's end names the year and the institute. */
const listed =
  (kind: Kind) =>
  ({ tail, world }: Ask) => {
    // A tail such as 2601/1 gives institute 1; the year before the slash isn't used to choose
    // rows. Rows without a vehicle_id, such as the vehicles themselves, get an undefined
    // VehicleRef.
    const all = transportOf(world);
    return ok(
      all[kind]
        .filter(({ institute_id }) => String(institute_id) === tail.split('/')[1])
        .map((row) => ({ ...row, VehicleRef: byId(all.vehicles, row.vehicle_id) })),
    );
  };

const added =
  (kind: Kind, folder = '') =>
  (ask: Ask) => {
    const { fields, files, world } = ask;
    for (const file of files) keepFile(ask, folder, file);
    // The request's fields are spread first, so that the numeric institute and the fresh id win
    // over values of the same name in them.
    transportOf(world)[kind].push({ ...fields, institute_id: Number(fields.institute_id), id: world.newId() });
    return ok();
  };

const deleted =
  (kind: Kind, name: string) =>
  ({ tail, world }: Ask) => {
    const rows = transportOf(world)[kind];
    const at = rows.findIndex(({ id }) => String(id) === tail);
    // Without this check, the -1 of an unknown id would make splice remove the last row.
    if (at < 0) return refuse(`This ${name} is not known`);
    rows.splice(at, 1);
    return ok(undefined, { message: `The ${name} has been deleted` });
  };

/** Buses, who drives them, and where they stop. */
export const transport: Routes = {
  'api/transportation/allVehicle/getVehicleWithinInstitute/': listed('vehicles'),
  'api/transportation/vehicle/add': added('vehicles', 'vehicle_attachment'),
  'api/transportation/vehicle/delete/': deleted('vehicles', 'vehicle'),
  'api/transportation/allDriver/': listed('drivers'),
  'api/transportation/driver/add': added('drivers', 'license_attachment'),
  'api/transportation/driver/delete/': deleted('drivers', 'driver'),
  'api/transportation/getDriverDetail': ({ fields, world }) =>
    ok(transportOf(world).drivers.filter(({ vehicle_id }) => String(vehicle_id) === fields.vehicle_id)),
  'api/transportation/transportation-setting-data/getTransportationSettingDataWithinInstitute/': () =>
    ok([{ driver_mobile_no: 'visible' }]),
  'api/transportation/allRoute/getRouteWithinInstitute/': listed('routes'),
  'api/transportation/route/add': added('routes'),
  'api/transportation/route/delete/': deleted('routes', 'route'),
  'api/transportation/getDestinationNo/': ({ world }) =>
    ok({ destination_no: transportOf(world).destinations.length + 1 }),
  'api/transportation/destination/add': added('destinations'),
  'api/transportation/allDestination/getDestinationWithinInstitute': ({ fields, world }) => {
    // The route is joined to each stop, not to the destination, so the stops of one destination
    // all carry the same RouteRef.
    const { destinations, routes } = transportOf(world);
    return page(
      destinations
        .filter(({ institute_id }) => same(institute_id, fields.query.institute_id))
        .map(({ id, items, route_id }) => ({
          id,
          destination_details: items.map((stop: object) => ({ ...stop, RouteRef: byId(routes, route_id) })),
        })),
      fields,
    );
  },
};
