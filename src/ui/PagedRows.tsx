import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Component, type ReactElement, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { markOf, type PagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { RefreshControl } from '@/platform/RefreshControl';
import { RestBehind } from '@/platform/RestBehind';
import { RetryNotice } from './SceneNotice';
import { Awaited, ListFooterSpinner, MessageView } from './status';
import { theme } from './theme';
import { TabShown } from './useBack';
import { useFresh } from './useFresh';

export interface PagedRowsProps<Row> {
  list: PagedList<Row>;
  renderItem: (row: Row) => ReactElement | null;
  /** Stands over the rows and scrolls with them, and stays when there are none. */
  head?: ReactNode;
  /** The head is taller than the window: what is asked for comes into sight under it, be it rows, none or a failure. */
  tallHead?: boolean;
  /** Puts the rows in another order than that in which they came. */
  order?: (rows: Row[]) => Row[];
  /** What is being read keeps its place when further rows land above it. */
  steady?: boolean;
  /** What a list without rows says. */
  empty?: string;
  /** How near the end, in visible lengths, the next page is asked. */
  threshold?: number;
  /** A button asks the next page, not the end of the list. */
  showMore?: boolean;
  /** What stands beside the sign while the next page comes. */
  waiting?: string;
  /** What pulling it down does, unless it just asks page 1 again. */
  onRefresh?: () => void;
}

/** What of a tall head stays in sight: the band over the rows. */
const BAND = 60;

/**
 * The rows of a paged list: the next page comes as the end nears, pulling down asks page 1 again. So does the tab that opens
 * once more after something was saved in another.
 */
export function PagedRows<Row>(props: PagedRowsProps<Row>) {
  const {
    list,
    renderItem,
    head,
    order,
    empty = t('NO_DATA'),
    threshold = 0.1,
    showMore,
    steady = false,
    tallHead = false,
  } = props;
  const rows = useRef<FlashListRef<Row>>(null);
  useFresh(useContext(TabShown), () => {
    const asked = list.asking || list.read || list.failed; // some wait until somebody searches
    if (asked) void list.start();
  });
  /** Rows keep their place by their keys. Not all have an id, but further ones never change the order in which they came. */
  const places = steady ? new Map(list.rows.map((row, at) => [row, String(at)])) : undefined;
  // Rows that replace others are read from their top, where it also stands why they didn't come.
  // biome-ignore lint/correctness/useExhaustiveDependencies: when they do
  useLayoutEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list.turn]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever something else stands there
  useLayoutEffect(() => {
    if (tallHead) rows.current?.scrollToOffset({ offset: -BAND, animated: false, skipFirstItemOffset: false });
  }, [list.turn, list.asking === 1, list.failed?.page === 1]);

  /** Rows that don't fill the window can't be scrolled, so no end would ever be reached. After a failure the user asks. */
  const fill = () => {
    const { current } = rows;
    if (!current || list.failed || showMore) return;
    if (current.getChildContainerDimensions().height < current.getWindowSize().height) list.more();
  };
  return (
    <View style={styles.list}>
      <RestBehind>
        <FlashList
          ref={rows}
          {...({ tabIndex: 0 } as object)} // rows without a button can only be reached by scrolling
          data={order ? order(list.rows) : list.rows}
          // What is open in a row closes when its place gets another one.
          renderItem={({ item }) => <OneRow key={markOf(item)} row={item} draw={renderItem} />}
          onEndReached={showMore ? undefined : list.more}
          onEndReachedThreshold={threshold}
          onCommitLayoutEffect={fill}
          keyExtractor={places && ((row) => places.get(row)!)}
          maintainVisibleContentPosition={{ disabled: !steady }}
          refreshControl={
            <RefreshControl
              refreshing={list.asking === 1 && list.rows.length > 0}
              onRefresh={props.onRefresh ?? list.start}
              colors={[theme.main, theme.accent]}
              tintColor={theme.main}
            />
          }
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              {head}
              {list.failed?.page === 1 && list.rows.length > 0 && <Retry list={list} />}
            </>
          }
          ListEmptyComponent={<Nothing list={list} empty={empty} />}
          ListFooterComponent={<NextPage list={list} showMore={showMore} waiting={props.waiting} />}
        />
      </RestBehind>
    </View>
  );
}

interface Part {
  list: PagedList<any>;
}

/** What stands in the place of the rows. */
function Nothing({ list, empty }: Part & { empty: string }) {
  if (list.asking) return <Awaited />;
  if (list.failed) return <RetryNotice why={list.failed.why} again={list.again} />;
  return <MessageView Message={list.read ? empty : ''} />;
}

/** What stands where the next page will. */
function NextPage({ list, showMore, waiting }: Part & Pick<PagedRowsProps<unknown>, 'showMore' | 'waiting'>) {
  if (list.asking > 1) return <ListFooterSpinner Disabled text={waiting} />;
  if (list.failed) return list.failed.page > 1 && <Retry list={list} />;
  return showMore && !list.asking && list.read < list.pageCount && <Button text={t('SHOWMORE')} onPress={list.more} />;
}

/** Says why a page didn't come, and asks for it again. */
export const Retry = ({ list }: Part) => (
  <Button words={list.failed?.why} text={t('RETRY_Text')} onPress={list.again} />
);

const Button = ({ words, text, onPress }: { words?: string; text: string; onPress: () => void }) => (
  <View style={styles.strip}>
    {words && <Text style={styles.words}>{words}</Text>}
    <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  </View>
);

interface Drawing<Row> {
  row: Row;
  draw: (row: Row) => ReactElement | null;
}

/** Draws one row of a list. If it can't be drawn, that costs no other. */
export const OneRow = <Row,>(drawing: Drawing<Row>) => (
  <RowBoundary row={drawing.row}>
    <Drawn {...drawing} />
  </RowBoundary>
);

const Drawn = <Row,>({ row, draw }: Drawing<Row>) => draw(row);

interface Bounded {
  row: unknown;
  children: ReactNode;
}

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
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 14,
  },
  words: { color: theme.faint, fontSize: 15 },
  button: { paddingHorizontal: 24, paddingVertical: 10, borderRadius: 20, backgroundColor: theme.faint },
  pressed: { opacity: 0.7 },
  text: { color: 'white', fontSize: 15, fontWeight: '600' },
  broken: { padding: 24, color: theme.faint, textAlign: 'center' },
});
