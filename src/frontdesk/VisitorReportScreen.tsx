/*
 * Lists the visits between two picked days, ten to a page, behind the permission to see the
 * report. The picked days are kept in the inner component's state. The button hands them to the
 * list's search, and the fetcher sends them as start_date and end_date together with the page
 * number.
 */
import { StyleSheet, View } from 'react-native';
import { capital } from '@/core/capital';
import { askPage } from '@/core/pages';
import { withRows } from '@/core/server';
import { resizedUrl } from '@/core/settings';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { MainButton } from '@/ui/MainButton';
import { PagedRows } from '@/ui/PagedRows';
import { PersonPhoto } from '@/ui/PersonPhoto';
import { RangePickers, useRange } from '@/ui/ReportPage';
import { Gate } from '@/ui/Tabs';
import { timeText } from './times';
import type { VisitorRecord } from './visitors';

export function VisitorReportScreen() {
  const permission = usePermissions('VISITOR_REPORT');
  // The list is a component of its own, so its hooks start when the gate renders it and not
  // already with this screen.
  return <Gate permission={permission.of('VISITOR_REPORT_Show')} render={() => <Report />} />;
}

/** The visits between two days. */
function Report() {
  const { academic_year_id } = useWhose();
  const [range, setRange] = useRange();
  // The days are read from the argument that the list passes in, not from the pickers' state, so
  // that a request follows what was searched.
  const list = usePagedList(
    (pages, { fromdate, todate }) =>
      askPage<VisitorRecord>({
        path: 'api/visitorlisting/visitreport',
        form: { academic_year_id, start_date: fromdate, end_date: todate, pages, pageSize: 10 },
        accepts: withRows,
      }),
    range,
    { waits: true },
  );
  // The band appears once there is at least one row. A visit without an image gives the photo no
  // address, and a time that can't be read leaves its line's value undefined.
  return (
    <PagedRows
      list={list}
      head={
        <>
          <View style={styles.dates}>
            <RangePickers range={range} onChange={setRange} />
            <MainButton text={t('SUBMIT_BUTTON')} onPress={() => list.search(range)} />
          </View>
          {list.rows.length > 0 && <ListBand title="VISITORS_LSITING" />}
        </>
      }
      renderItem={(visit) => (
        <FactCard
          head={
            <PersonPhoto
              address={visit.profile_image ? resizedUrl('50x50', 'visitor_images', visit.profile_image) : undefined}
              style={styles.photo}
            />
          }
          lines={[
            ['NAME', capital(visit.visitor_name)],
            ['PROFILE_ADDRESS_TEXT', visit.visitor_address],
            ['PROFILE_MOBILE_TEXT', visit.visitor_mobile_no],
            ['MEETUP_PERSION', visit.visitor_meeting],
            ['In_TIME', timeText(visit.in_time)],
            ['OUT_TIME', timeText(visit.out_time)],
            ['LeaveReason', visit.visitor_reason],
          ]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  dates: { padding: 12 },
  photo: { width: 50, height: 50, marginBottom: 8, borderRadius: 6 },
});
