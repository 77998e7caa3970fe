/*
 * Shows the days of one employee on a month calendar. The chosen stream, the employee and the date
 * range go into one request, and its records become marks keyed by day. `KINDS` gives the marks
 * their colours and also draws the legend, so the two can't drift apart. The month on view follows
 * the start of the range until the user turns the page.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { allOwnStreams } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { DAY } from '@/core/dates';
import { sendPages } from '@/core/pages';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { ChartCard } from '@/ui/charts/ChartCard';
import { MonthCalendar } from '@/ui/MonthCalendar';
import { RangePickers, ReportPage, useRange } from '@/ui/ReportPage';
import { theme } from '@/ui/theme';

/** The kinds of day that have a colour; a half day has none. */
const KINDS: Record<string, { colour: string; text: TextKey }> = {
  Present: { colour: '#019129', text: 'PRESENT_TEXT' },
  Leave: { colour: '#e37e19', text: 'LEAVE_TEXT' },
  Absent: { colour: '#ff3038', text: 'ABSENT_TEXT' },
  Holiday: { colour: '#228ee0', text: 'HOLIDAY_TEXT' },
};

/**
 * The chosen stream is filed under `department_id`, the name that the employee request then sends.
 * Changing one of the two names means changing the other.
 */
const lists: ChoiceLists = {
  stream: { from: allOwnStreams, field: 'department_id' },
  employee: {
    path: 'api/employee/getEmployeeWithinDepartment',
    form: ['academic_year_id', 'institute_id', 'department_id'],
    tell: tells.nothing,
  },
};

/** Which days an employee was there, on a calendar. */
export default function EmployeeAttendanceReportScreen() {
  const [range, setRange] = useRange();
  // While the state is undefined the month is derived from the range: a `fromdate` of 2024-03-15
  // gives 2024-03. Once the user turns the page, the stored month takes over.
  const [month = range.fromdate.slice(0, 7), setMonth] = useState<string>();
  const whose = useWhose();
  const choices = useChoices(lists, whose);
  const { department_id, employee_id } = choices.filter;
  const { report, asking, ask } = useReport(
    {
      path: 'api/employeeattendance/getReportWithinDepartment',
      json: {
        department_id,
        employee_id,
        fromdate: range.fromdate,
        institute_id: whose.institute_id,
        pageSize: 10,
        pages: 1,
        todate: range.todate,
      },
    },
    (reply): { date?: string | null; status: string }[] => recordsIn(reply.data),
    { by: sendPages },
  );

  // Each record becomes a pair of day and mark. A record with a status outside `KINDS`, such as a
  // half day, or without a date gives an empty list and so drops out. The pairs are later made
  // into an object, so of two records for the same day the last one shows.
  const marks = (report ?? []).flatMap(({ date, status }) => {
    const kind = KINDS[status];
    return kind && date ? [[dayjs(date).format(DAY), { colour: kind.colour, meaning: t(kind.text) }]] : [];
  });
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!employee_id}
      onSubmit={ask}
      report={
        <ChartCard title={t('ATTENDACE_REPORTS')}>
          <View style={styles.legend}>
            {Object.values(KINDS).map(({ colour, text }) => (
              <View key={text} style={styles.kind}>
                <View style={[styles.dot, { backgroundColor: colour }]} />
                <Text style={styles.text}>{t(text)}</Text>
              </View>
            ))}
          </View>
          <View style={styles.calendar}>
            <MonthCalendar
              month={month}
              marks={Object.fromEntries(marks)}
              period={[range.fromdate, range.todate]}
              onMonthChange={setMonth}
            />
          </View>
        </ChartCard>
      }
    >
      <RangePickers
        range={range}
        onChange={(changed) => {
          // A new start brings the calendar back to the month in which the range begins. A change
          // that carries no `fromdate` leaves the month that the user has turned to.
          if (changed.fromdate) setMonth(undefined);
          setRange(changed);
        }}
      />
    </ReportPage>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 18, rowGap: 6 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 16, height: 16, borderRadius: 8 },
  text: { color: theme.text, fontSize: 14 },
  calendar: { width: '100%', maxWidth: 480 },
});
