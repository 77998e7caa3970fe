import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Component, type ReactElement, type ReactNode, useLayoutEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { PagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { RefreshControl } from '@/platform/RefreshControl';
import { RestBehind } from '@/platform/RestBehind';
import { SceneNotice } from './SceneNotice';
import { ListFooterSpinner, loader, MessageView } from './status';
import { theme } from './theme';

export interface PagedRowsProps<Row> {
  list: PagedList<Row>;
  /** The list draws other rows with the same views: what belongs to a row is kept with the row. */
  renderItem: (row: Row) => ReactElement | null;
  /** Stands over the rows and scrolls with them, and stays when there are none. */
  head?: ReactNode;
  /** Puts the rows in another order than that in which they came. */
  order?: (rows: Row[]) => Row[];
  /** What a list without rows says. */
  empty?: string;
  /** How near the end, in visible lengths, the next page is asked. */
  threshold?: number;
  /** A button asks the next page, not the end of the list. */
  showMore?: boolean;
}

/** The rows of a paged list: the next page comes as the end nears, pulling down asks page 1 again. */
export function PagedRows<Row>(props: PagedRowsProps<Row>) {
  const { list, renderItem, head, order, empty = t('NO_DATA'), threshold = 0.1, showMore = false } = props;
  const rows = useRef<FlashListRef<Row>>(null);
  // Rows that replace others are read from their top.
  // biome-ignore lint/correctness/useExhaustiveDependencies: when they do
  useLayoutEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list.turn]);

  /** Rows that don't fill the window can't be scrolled, so no end would ever be reached. After a failure the user asks. */
  const fill = () => {
    const { current } = rows;
    if (!current || list.failed || showMore) return;
    if (current.getChildContainerDimensions().height < current.getWindowSize().height) list.more();
  };
  const failed = list.rows.length ? list.failed : undefined;
  const retry = failed && <FootButton words={failed.why} text={t('RETRY_Text')} onPress={list.again} />;
  return (
    <View style={styles.list}>
      <RestBehind>
        <FlashList
          ref={rows}
          data={order ? order(list.rows) : list.rows}
          renderItem={({ item }) => (
            <RowBoundary row={item}>
              <Drawn row={item} draw={renderItem} />
            </RowBoundary>
          )}
          onEndReached={showMore ? undefined : list.more}
          onEndReachedThreshold={threshold}
          onCommitLayoutEffect={fill}
          maintainVisibleContentPosition={{ disabled: true }}
          refreshControl={
            <RefreshControl
              refreshing={list.asking === 1 && list.rows.length > 0}
              onRefresh={list.start}
              colors={[theme.main, theme.accent]}
              tintColor={theme.main}
            />
          }
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              {head}
              {failed?.page === 1 && retry}
            </>
          }
          ListEmptyComponent={<Nothing list={list} empty={empty} />}
          ListFooterComponent={
            <>
              <ListFooterSpinner Disabled={list.asking > 1} />
              {failed && failed.page > 1 && retry}
              {showMore && !list.asking && !failed && list.read < list.pageCount && (
                <FootButton text={t('SHOWMORE')} onPress={list.more} />
              )}
            </>
          }
        />
      </RestBehind>
    </View>
  );
}

/** What stands in the place of the rows. */
function Nothing({ list, empty }: { list: PagedList<any>; empty: string }) {
  if (list.asking) return <View style={styles.list}>{loader(true)}</View>;
  if (list.failed)
    return <SceneNotice icon="wifi-off" text={list.failed.why} button={t('RETRY_Text')} onPress={list.again} />;
  return <MessageView Message={list.read ? empty : ''} />;
}

const FootButton = ({ words, text, onPress }: { words?: string; text: string; onPress: () => void }) => (
  <View style={styles.foot}>
    {words && <Text style={styles.words}>{words}</Text>}
    <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  </View>
);

const Drawn = <Row,>({ row, draw }: { row: Row; draw: (row: Row) => ReactElement | null }) => draw(row);

interface Bounded {
  row: unknown;
  children: ReactNode;
}

/** A row that can't be drawn costs no other. */
class RowBoundary extends Component<Bounded, { row?: unknown; failed: boolean }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  static getDerivedStateFromProps = ({ row }: Bounded, old: { row?: unknown }) =>
    row === old.row ? null : { row, failed: false };

  render() {
    return this.state.failed ? <Text style={styles.broken}>Something went wrong here.</Text> : this.props.children;
  }
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { flexGrow: 1 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 14,
  },
  words: { color: theme.faint, fontSize: 15 },
  button: { paddingHorizontal: 24, paddingVertical: 10, borderRadius: 20, backgroundColor: theme.accent },
  pressed: { opacity: 0.7 },
  text: { color: theme.main, fontSize: 15, fontWeight: '600' },
  broken: { padding: 24, color: theme.faint, textAlign: 'center' },
});
