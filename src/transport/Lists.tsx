/*
 * Makes the vehicle, driver and route list screens from one factory, listOf, which is told where
 * the rows come from, where they are deleted and how a row turns into label and value pairs. The
 * screen asks for the rows with the place that useWhose gives and shows them as cards inside
 * DeletableRow. After a deletion DeletableRow calls onDeleted, which is the start function of that
 * same list.
 */
import { capital } from '@/core/capital';
import { calendarDay } from '@/core/dates';
import type { Id } from '@/core/login';
import { askPage, rowsAlone } from '@/core/pages';
import type { Place } from '@/core/pickList';
import { save } from '@/core/saving';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { DeletableRow } from '@/ui/DeletableRow';
import { Fact, FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { type DriverRecord, driversOf, type RouteRecord, routesOf, type VehicleRecord, vehiclesOf } from './transport';

type Line = [label: string, value: string | number | null | undefined];

interface Listed<Row> {
  from: (place: Place) => Request;
  /** Where a row is deleted; its id follows. */
  deletes: string;
  /**
   * The first pair names the row for DeletableRow, so there must be at least one. Labels serve as
   * React keys and must differ within a row.
   */
  lines: (row: Row) => Line[];
  lastFirst?: boolean;
}

/** Vehicles, drivers or routes, all in one answer. A row is pulled aside to be deleted. */
function listOf<Row extends { id: Id }>({ from, deletes, lines, lastFirst }: Listed<Row>) {
  // The path and the id are joined with nothing between them, so deletes must end in a slash:
  // vehicle 7 is deleted at 'api/transportation/vehicle/delete/7'.
  return function TransportListScreen() {
    const whose = useWhose();
    // rowsAlone is spread last, so its settings win over any of the same name in the request.
    const list = usePagedList(() => askPage<Row>({ ...from(whose), ...rowsAlone }), undefined);
    return (
      <PagedRows
        list={list}
        order={lastFirst ? (rows) => rows.toReversed() : undefined}
        renderItem={(row) => {
          const facts = lines(row);
          return (
            <DeletableRow
              about={String(facts[0]![1] ?? '')}
              remove={() => save({ path: deletes + row.id, method: 'DELETE' })}
              onDeleted={list.start}
            >
              <FactCard>
                {facts.map(([label, value]) => (
                  <Fact key={label} label={label} value={value} />
                ))}
              </FactCard>
            </DeletableRow>
          );
        }}
      />
    );
  };
}

export const TransportVehicleListScreen = listOf<VehicleRecord>({
  from: vehiclesOf,
  deletes: 'api/transportation/vehicle/delete/',
  lines: (row) => [
    [t('VEHICLE_NUMBER'), row.vehicle_no],
    [t('SEATS_NUMBER'), row.no_seats],
    [t('MAXIMUM_ALLOWED'), row.maximum_allowed],
    [t('VEHCILE_TYPE'), row.vehicle_type],
    [t('CONTACT_PERSON'), row.contact_person],
    [t('INSURANCE_RENEWAL_DATE'), dateText(calendarDay(row.insurance_renewal_date), 'DD-MM-YYYY')],
    [t('FUEL_TYPE'), row.fuel_type],
  ],
});

export const TransportDriverListScreen = listOf<DriverRecord>({
  from: driversOf,
  deletes: 'api/transportation/driver/delete/',
  lastFirst: true,
  // For a driver without a vehicle the vehicle number is undefined, which Fact shows as "-".
  lines: (row) => [
    [t('DRIVER_NAME'), row.name],
    [t('VEHICLE_NUMBER'), row.VehicleRef?.vehicle_no],
    [t('LICENSE_NUMBER'), row.license_number],
    [t('Phone_TEXT'), row.phone],
    [t('DRIVER') + t('TYPE_TEXT'), capital(row.VehicleRef?.vehicle_type)],
  ],
});

export const TransportRouteListScreen = listOf<RouteRecord>({
  from: routesOf,
  deletes: 'api/transportation/route/delete/',
  lines: (row) => [
    [t('VEHICLE_NUMBER'), row.VehicleRef?.vehicle_no],
    [t('ROUTE_START_PLACE'), row.route_start_place],
    [t('ROUTE_STOP_PLACE'), row.route_stop_place],
  ],
});
