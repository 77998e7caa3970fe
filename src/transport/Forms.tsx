import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { namesError, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { EntryForm } from './EntryForm';
import { DRIVER, ROUTE, VEHICLE } from './kinds';
import { type DriverRecord, settingsOf, useVehicle } from './transport';

export const TransportVehicleAddScreen = () => <EntryForm kind={VEHICLE} />;

export function TransportDriverAddScreen() {
  const vehicle = useVehicle();
  return <EntryForm kind={DRIVER} vehicle={vehicle} />;
}

/** A route names the driver of its vehicle by itself. */
export function TransportRouteAddScreen() {
  const vehicle = useVehicle();
  const showsMobile = useShownMobile();
  const { driver, asking } = useDriver(vehicle.filter.vehicle_id, vehicle.turns.vehicle);
  const [driver_name = '', mono = ''] = [driver?.name ?? undefined, driver?.phone ?? undefined];
  return (
    <EntryForm kind={ROUTE} vehicle={vehicle} known={{ driver_name, mono }} preparing={asking}>
      {driver_name && <FactText label={t('DRIVER_NAME')} value={driver_name} />}
      {mono && showsMobile && <FactText label={t('MOBILE_NUMBER_TEXT')} value={mono} />}
    </EntryForm>
  );
}

/** Whether the school shows its drivers' numbers. */
function useShownMobile() {
  const whose = useWhose();
  const [shown, setShown] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    void send(settingsOf(whose)).then(({ reply }) =>
      setShown([reply?.data].flat().some((row) => row?.driver_mobile_no === 'visible')),
    );
  }, []);
  return shown;
}

/** The driver of a vehicle. The one of another vehicle goes at once, not when the answer comes. */
function useDriver(vehicle_id: unknown, turn = 0) {
  const latest = useLatest();
  const [found, setFound] = useState<{ turn: number; driver?: DriverRecord }>({ turn: 0 });
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each choice, also of the same vehicle
  useEffect(() => {
    if (!turn) return;
    void latest(
      () =>
        send({
          path: 'api/transportation/getDriverDetail',
          form: { vehicle_id },
          accepts: (reply) => !namesError(reply), // a vehicle may have no driver
        }),
      (answer) => {
        // Where a vehicle has several drivers, the last one drives.
        setFound({ turn, driver: [answer.reply?.data].flat().at(-1) });
        // The route would be stored without its driver. Choosing the vehicle again asks again.
        if (answer.outcome === 'failed' || answer.outcome === 'refused')
          ErrorAlert(answer.reply?.message ?? answer.message);
      },
    );
  }, [turn]);
  if (vehicle_id === undefined) return { asking: false };
  return { asking: found.turn !== turn, driver: found.turn === turn ? found.driver : undefined };
}
