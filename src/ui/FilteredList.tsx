/*
 * Joins a paged list and a filter sheet through one set of choices that is held here. The sheet
 * changes the choices, and its apply button hands the resulting filter to `list.start`; a tap on a
 * chip doesn't start the list from here. The sheet stands outside the gate, so it is rendered
 * whatever the permission.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import { type ChoiceFilter, useChoices } from '@/core/useChoices';
import type { PagedList } from '@/core/usePagedList';
import type { Permission } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { FilterSheet } from './FilterSheet';
import { PagedRows, type PagedRowsProps } from './PagedRows';
import { Gate } from './Tabs';

interface Props<Row> extends PagedRowsProps<Row> {
  list: PagedList<Row, ChoiceFilter>;
  choices: ChoiceLists;
  /**
   * Without it the list counts as granted.
   */
  permission?: Permission;
  /** How the sheet lays out its choices. */
  Inside?: ComponentProps<typeof FilterSheet>['Inside'];
}

/** A paged list with a sheet of choices that narrow it. */
export function FilteredList<Row>({ choices: lists, permission = 'granted', Inside, ...rows }: Props<Row>) {
  const choices = useChoices(lists, useWhose());
  return (
    <View style={styles.page}>
      <Gate permission={permission} render={() => <PagedRows {...rows} />} />
      <FilterSheet choices={choices} onApply={() => rows.list.start(choices.filter)} Inside={Inside} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
