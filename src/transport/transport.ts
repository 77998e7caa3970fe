/*
 * Holds the shapes of the transport records, the functions that build the requests for them, and
 * two hooks that offer a vehicle or a route to choose from. The list screens and the pickers share
 * the same builders, so a path changed here changes for both. The hooks give useChoices the place
 * from useWhose and a from function that turns a place into a pick list request.
 */
import type { Id } from '@/core/login';
import { askPickList, type Place } from '@/core/pickList';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';

/**
 * Only id is certain; the rest may be absent or null, so readers need a fallback.
 */
export interface VehicleRecord {
  id: Id;
  vehicle_no?: string | null;
  no_seats?: string | number | null;
  maximum_allowed?: string | number | null;
  vehicle_type?: string | null;
  fuel_type?: string | null;
  contact_person?: string | null;
  insurance_renewal_date?: string | null;
}

export interface DriverRecord {
  id: Id;
  name?: string | null;
  license_number?: string | null;
  phone?: string | null;
  VehicleRef?: VehicleRecord | null;
}

/**
 * A route with neither end known is named "-" by routeName; "" stands for no route at all.
 */
export interface RouteRecord {
  id: Id;
  route_start_place?: string | null;
  route_stop_place?: string | null;
  VehicleRef?: VehicleRecord | null;
}

/** A route by its ends; "" where it isn't known. */
export const routeName = (route?: RouteRecord | null) =>
  route ? `${route.route_start_place ?? ''}-${route.route_stop_place ?? ''}` : '';

/**
 * Lets a place carry the chosen ids under the names that the pickers below give as field.
 */
declare module '@/core/pickList' {
  interface Place {
    vehicle_id?: Id;
    route_id?: Id;
  }
}

/** All of a kind that an institute has in an academic year. */
const within =
  (path: string) =>
  ({ academic_year_id, institute_id }: Place) => ({ path: `${path}${academic_year_id}/${institute_id}` });

/**
 * The year comes before the institute: year 5 and institute 2 give
 * 'api/transportation/allVehicle/getVehicleWithinInstitute/5/2'.
 */
export const vehiclesOf = within('api/transportation/allVehicle/getVehicleWithinInstitute/');
export const driversOf = within('api/transportation/allDriver/');
export const routesOf = within('api/transportation/allRoute/getRouteWithinInstitute/');
export const settingsOf = within(
  'api/transportation/transportation-setting-data/getTransportationSettingDataWithinInstitute/',
);

/** The vehicle that a driver drives or a route needs. */
export const useVehicle = () =>
  useChoices(
    {
      vehicle: {
        from: (place: Place) => askPickList(vehiclesOf(place), place),
        prompt: 'VEHICLE_NUMBER',
        field: 'vehicle_id',
        label: (row: VehicleRecord) => row.vehicle_no ?? '',
      },
    },
    useWhose(),
  );

/** The route that a destination lies on. */
export const useRoutePicker = () =>
  useChoices(
    {
      route: {
        // routesOf gives only a path; the picker adds a base, which the route list screen doesn't.
        from: (place: Place) => askPickList({ ...routesOf(place), base: 'DORVALE_LIVE_URL' }, place),
        prompt: 'SELECT_ROUTE',
        field: 'route_id',
        label: routeName,
      },
    },
    useWhose(),
  );
