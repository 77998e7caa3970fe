/*
 * Shows two centred rows, one opening the visitors' listing and the other the report. Each scene
 * gets its row's translated text as title and the three ids in the bag; the listing also gets the
 * user, employee and departments.
 */
import { ScrollView } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { MenuRow } from '@/ui/MenuRow';

/** What is done at the gate. */
export function VisitorMenuScreen(launch: TileScenes['secGate']) {
  const { Institute_ID, academic_year_id, USER_ROLES_ID, userid, Employee_ID, Departments } = launch;
  // The report takes just these besides its title, so what the listing needs further is added at
  // its own row.
  const bag = { Institute_ID, academic_year_id, USER_ROLES_ID };
  const visitors = t('VISITORS_LSITING');
  const report = t('VISITORS_REPORT');
  return (
    <ScrollView>
      <MenuRow
        centred
        text={visitors}
        onPress={() => scenes.open('visitorsListing', { title: visitors, ...bag, userid, Employee_ID, Departments })}
      />
      <MenuRow centred text={report} onPress={() => scenes.open('visitorsReport', { title: report, ...bag })} />
    </ScrollView>
  );
}
