import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useLayoutEffect, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import type { PagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { ListFooterSpinner, MessageView } from './status';

interface Props<Row> {
  list: PagedList<Row>;
  renderItem: (row: Row) => ReactElement | null;
  /** How near the end, in visible lengths, the next page is asked. */
  threshold?: number;
}

/** The rows of a paged list: the next page comes as the end nears, pulling down asks page 1 again. */
export function PagedRows<Row extends { id?: unknown }>({ list, renderItem, threshold = 0.1 }: Props<Row>) {
  const rows = useRef<FlashListRef<Row>>(null);
  const [pulled, setPulled] = useState(false);
  const fresh = list.read === 1 && list.rows;
  // Rows that replace others are read from their top.
  useLayoutEffect(() => {
    if (fresh) rows.current?.scrollToOffset({ offset: 0, animated: false });
  }, [fresh]);

  if (!list.rows.length) return <MessageView Message={list.read ? t('NO_DATA') : ''} />;

  /** Rows that don't fill the window can't be scrolled, so no end would ever be reached. After a failure the user asks. */
  const fill = () => {
    const { current } = rows;
    if (!current || list.failed) return;
    if (current.getChildContainerDimensions().height < current.getWindowSize().height) list.more();
  };
  const refresh = () => {
    setPulled(true);
    void list.start().then(() => setPulled(false));
  };
  return (
    <View style={styles.list}>
      <FlashList
        ref={rows}
        data={list.rows}
        renderItem={({ item }) => renderItem(item)}
        keyExtractor={(row, index) => `${row.id ?? ''}-${index}`}
        onEndReached={list.more}
        onEndReachedThreshold={threshold}
        onCommitLayoutEffect={fill}
        maintainVisibleContentPosition={{ disabled: true }}
        refreshControl={<RefreshControl refreshing={pulled} onRefresh={refresh} />}
        ListFooterComponent={<ListFooterSpinner Disabled={list.asking > 1} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
