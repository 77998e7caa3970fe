/*
 * Lists the destinations of the institute page by page, each as a card that unfolds to show its
 * stops. `usePagedList` asks for the pages through `askPage`, and `PagedRows` draws each record as
 * a `Destination`. The stops come along with the record, so opening a card needs no further
 * request.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { Fact, FactCard } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { theme } from '@/ui/theme';
import { type RouteRecord, routeName } from './transport';

/**
 * Each field may be missing or null. The route hangs on the stop, not on the destination, which is
 * why the card's title is taken from a stop.
 */
interface DestinationStopRecord {
  pickup_drop?: string | null;
  start_time?: string | null;
  stop_time?: string | null;
  rate?: string | number | null;
  RouteRef?: RouteRecord | null;
}

interface DestinationRecord {
  id?: Id;
  destination_details?: DestinationStopRecord[] | null;
}

/** Where the buses stop, route by route. */
export function TransportDestinationListScreen() {
  const { institute_id, academic_year_id, user_id, departments } = useWhose();
  // The server's names differ from those of `useWhose`: `academic_year_id` goes out as
  // `academic_year`, `user_id` as `users_id`, and `departments` as `department_id`.
  const query = { institute_id, academic_year: academic_year_id, users_id: user_id, department_id: departments };
  const list = usePagedList(
    (pages) =>
      askPage<DestinationRecord>(
        {
          path: 'api/transportation/allDestination/getDestinationWithinInstitute',
          json: { pagination: pagination(pages), query, search: '' },
        },
        { title: 'Message' },
      ),
    undefined,
  );
  // `recordsIn` stands between because `destination_details` may be null or missing, while
  // `Destination` takes a list.
  return <PagedRows list={list} renderItem={(row) => <Destination stops={recordsIn(row.destination_details)} />} />;
}

/**
 * The title uses the route of the first stop. With no stops, `stops[0]?.RouteRef` is undefined
 * instead of an error, and '-' stands in wherever `routeName` gives no text.
 */
function Destination({ stops }: { stops: DestinationStopRecord[] }) {
  // Each card keeps its own state and starts closed, so opening one leaves the others as they are.
  const [open, setOpen] = useState(false);
  return (
    <FactCard title={`Route : ${routeName(stops[0]?.RouteRef) || '-'}`}>
      <Pressable role="button" aria-expanded={open} onPress={() => setOpen(!open)} style={styles.header}>
        <Text style={styles.text}>Show Route</Text>
        <Icon name={open ? 'chevron-down' : 'chevron-right'} />
      </Pressable>
      {open &&
        stops.map((stop, at) => (
          <View key={at} style={styles.stop}>
            <Fact label="Pickup Point" value={stop.pickup_drop} />
            <Fact label="Pickup TIme" value={stop.start_time} />
            <Fact label="Drop Time" value={stop.stop_time} />
            <Fact label="Monthly Fees" value={stop.rate} />
          </View>
        ))}
    </FactCard>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { color: theme.main, fontSize: 15 },
  stop: { paddingVertical: 8, borderTopWidth: 1, borderTopColor: theme.line },
});
