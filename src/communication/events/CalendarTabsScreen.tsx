import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { CalendarMonthlyScreen } from './CalendarMonthlyScreen';
import { CalendarYearlyScreen } from './CalendarYearlyScreen';

/** The school's events and holidays as the dashboard knows them: those of one month in any year, or on a calendar. */
export const CalendarTabsScreen = ({ CalendarData = [] }: SceneParams['calendar']) => (
  <Tabs
    tabs={[
      { title: t('CALENDAR_TAB_YEARLY_TEXT'), render: () => <CalendarYearlyScreen CalendarData={CalendarData} /> },
      { title: t('CALENDAR_TAB_MONTHLY_TEXT'), render: () => <CalendarMonthlyScreen CalendarData={CalendarData} /> },
    ]}
  />
);
