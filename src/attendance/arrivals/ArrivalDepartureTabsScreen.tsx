/*
 * Joins the form for new entries and the list of filed ones in two tabs. Both take their
 * permission from one lookup for the module: adding depends on its Create permission, and the list
 * on Show, so a role may hold one without the other.
 */
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { ArrivalDepartureAddScreen } from './ArrivalDepartureAddScreen';
import { ArrivalDepartureListScreen } from './ArrivalDepartureListScreen';

/** Where staff note which students came late or left early. */
export default function ArrivalDepartureTabsScreen() {
  const permissions = usePermissions('STUDENT_LATE_ARRIVAL_EARLY_DEP', { base: 'API_BASE_LIVE_URL' });
  return (
    <Tabs
      tabs={[
        {
          title: t('ADDARRIVALDEPART'),
          permission: permissions.of('STUDENT_LATE_ARRIVAL_EARLY_DEP_Create'),
          render: () => <ArrivalDepartureAddScreen />,
        },
        {
          title: t('LISTARRIVALDEPART'),
          permission: permissions.of('STUDENT_LATE_ARRIVAL_EARLY_DEP_Show'),
          render: () => <ArrivalDepartureListScreen />,
        },
      ]}
    />
  );
}
