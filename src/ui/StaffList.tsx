import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ChoiceFilter, type ChoiceLists, NO_FILTER, useChoices } from '@/core/choices';
import type { useViewCounts } from '@/core/pages';
import type { Place } from '@/core/pickList';
import type { ViewCountRecord } from '@/core/requests';
import { isOne } from '@/core/server';
import { type Page, usePagedList } from '@/core/usePagedList';
import type { Permission } from '@/core/usePermissions';
import { FilterSheet } from './FilterSheet';
import { PagedRows } from './PagedRows';
import { loader } from './status';
import { Gate } from './Tabs';
import { TimelineCard, type TimelineCardProps } from './TimelineCard';
import { ViewByModal } from './ViewByModal';

interface Props<Row> {
  /** The choices that narrow the list, and whose screen it is; without them there is no sheet. */
  choices?: ChoiceLists;
  place?: Place;
  page: (pages: number, by: ChoiceFilter) => Promise<Page<Row> | null>;
  /** Milliseconds from opening until page 1 is asked. */
  delay?: number;
  permission?: Permission;
  /** Who has seen each row, where the list tells it. */
  viewedBy?: ReturnType<typeof useViewCounts>;
  /** Null for a row that has nothing to show. */
  card: (row: Row) => Omit<TimelineCardProps, 'onClick'> | null;
  onOpen: (row: Row) => void;
}

/** A list of dated cards that staff narrow through a sheet of choices. */
export function StaffList<Row extends { id?: unknown }>(props: Props<Row>) {
  const { place = {}, page, delay = 0, permission = 'granted', viewedBy, card, onOpen } = props;
  const choices = useChoices(props.choices ?? {}, place);
  const list = usePagedList(page, NO_FILTER);
  const [viewers, setViewers] = useState<ViewCountRecord['tempArr']>([]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the list opens once
  useEffect(() => {
    const timer = setTimeout(list.start, delay);
    return () => clearTimeout(timer);
  }, []);

  const renderItem = (row: Row) => {
    const seen = viewedBy?.(row);
    const shown = card(row);
    if (!shown) return null;
    return (
      <TimelineCard
        key={isOne(shown.ShowDropDown) ? String(row.id) : undefined} // the list draws other rows with the same card
        {...shown}
        onClick={() => onOpen(row)}
        EnableViewCount={!!seen}
        ViewCount={seen?.count}
        onPressViewCount={() => setViewers(seen?.tempArr ?? [])}
      />
    );
  };
  return (
    <View style={styles.page}>
      <ViewByModal visible={viewers.length > 0} dismissModal={() => setViewers([])} UsersList={viewers} />
      <Gate permission={permission} render={() => <PagedRows list={list} renderItem={renderItem} />} />
      {loader(permission === 'granted' && !list.read && !list.failed)}
      {props.choices && <FilterSheet choices={choices} onApply={() => void list.start(choices.filter)} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
