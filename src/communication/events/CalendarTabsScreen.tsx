import { askCalendar } from '@/core/calendar';
import type { CalendarEventRecord } from '@/core/launchParams';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { Loaded } from '@/ui/Loaded';
import { Tabs } from '@/ui/Tabs';
import { CalendarMonthlyScreen } from './CalendarMonthlyScreen';
import { CalendarYearlyScreen } from './CalendarYearlyScreen';

const tabsOf = (CalendarData: CalendarEventRecord[]) => (
  <Tabs
    tabs={[
      { title: t('CALENDAR_TAB_YEARLY_TEXT'), render: () => <CalendarYearlyScreen CalendarData={CalendarData} /> },
      { title: t('CALENDAR_TAB_MONTHLY_TEXT'), render: () => <CalendarMonthlyScreen CalendarData={CalendarData} /> },
    ]}
  />
);

/**
 * The school's events and holidays: those of one month in any year, or on a calendar. The dashboard hands on what it
 * knows; while that is nothing, they are asked for here.
 */
export const CalendarTabsScreen = ({ CalendarData }: SceneParams['calendar']) =>
  CalendarData ? tabsOf(CalendarData) : <Loaded load={askCalendar} render={tabsOf} />;
