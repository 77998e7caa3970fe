/*
 * Draws the transport menu from rows of icon, text and opening function, built at each render from
 * the parameters the menu was launched with. A press calls the row's function with the row's own
 * text, so a scene opened from here carries the same title as its row.
 */
import { ScrollView } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import type { TileScenes } from '@/core/launchParams';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import type { IconName } from '@/ui/Icon';
import { MenuRow } from '@/ui/MenuRow';

/** What a school keeps of its buses. Only an administrator takes the fees. */
export default function TransportMenuScreen(launch: TileScenes['transportation']) {
  const { Role, Institute_ID, academic_year_id, userid, Employee_ID, Departments, USER_ROLES_ID } = launch;
  const bag = { Role, Institute_ID, academic_year_id, userid, Employee_ID };
  // The destination and fee scenes get these on top of bag; destination has matching optional
  // fields in SceneParams.
  const more = { Departments, USER_ROLES_ID };
  const fees = `${t('TransportationHeader')} ${t('FEE_COLLECTION')}`;
  const rows: [IconName, string, (title: string) => void][] = [
    ['truck', t('VEHICAL'), (title) => scenes.open('vehicle', { title, ...bag })],
    ['credit-card', t('DRIVER'), (title) => scenes.open('driver', { title, ...bag })],
    ['navigation', t('ROUTE'), (title) => scenes.open('route', { title, ...bag })],
    ['map-pin', t('DESTINATION'), (title) => scenes.open('destination', { title, ...bag, ...more })],
    ['crosshair', t('VEHICAL_TRACKING'), () => showOkAlert('Functionality is not integrated yet')],
  ];
  // Pushed after the others, so the fee row stands last.
  if (Role === 'SCH_ADMIN')
    rows.push(['dollar-sign', fees, (title) => scenes.open('transportationFeesList', { title, ...bag, ...more })]);
  return (
    <ScrollView>
      {rows.map(([icon, text, open]) => (
        <MenuRow key={text} badge={icon} text={text} onPress={() => open(text)} />
      ))}
    </ScrollView>
  );
}
