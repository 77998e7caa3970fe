import { isValidElement, type ReactNode, useState } from 'react';
import { Animated, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { recordsIn } from '@/core/records';
import { selectText } from '@/platform/selectText';
import { useStaying } from '@/platform/staying';
import { keepSwipes } from './keepSwipes';
import { MoreBeside } from './MoreBeside';
import { wordWidth } from './textWidth';
import { theme } from './theme';
import { useScreen } from './useScreen';

export interface Column<Row> {
  title: string;
  /** Stands as the heading, where that is more than the title: a view of its own. */
  head?: ReactNode;
  /** On a phone of the usual width. Columns share what room the table has to spare. */
  width: number;
  /** Stays in sight while the others scroll by, as a name does that tells the rows apart. */
  stays?: boolean;
  /** Amounts end under each other. */
  amount?: boolean;
  /** A text or a number, which shows as "-" where it is missing, or a view of its own. */
  cell: (row: Row, at: number) => ReactNode;
}

interface Props<Row> {
  columns: Column<Row>[];
  rows: Row[];
  /** What the rows come to: a last row, with a text for each column. */
  totals?: ReactNode[];
}

/** So near its end a table has no more to show. */
const END = 8;

/**
 * Rows under headings. Scrolls sideways where the columns don't fit, with a shadow where more of them follow, and grows
 * downwards with its page.
 */
export function Table<Row>({ columns, rows, totals }: Props<Row>) {
  const { scale } = useScreen();
  const [more, setMore] = useState(false);
  const { scrolls, stays } = useStaying(({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) =>
    setMore(contentOffset.x + layoutMeasurement.width < contentSize.width - END),
  );
  // No word of a heading breaks, in whichever language.
  const widths = columns.map(({ title, width }) => Math.max(scale(width), wordWidth([title], scale(12)) + 16));
  const upTo = (at: number) => widths.slice(0, at).reduce((sum, own) => sum + own, 0);
  const places = columns.map((column, at) => [
    { flexBasis: widths[at], flexGrow: widths[at] },
    column.stays && [styles.stays, stays(upTo(at))],
  ]);
  return (
    <View style={styles.table}>
      <Animated.ScrollView
        horizontal
        tabIndex={0}
        {...keepSwipes}
        {...scrolls}
        onLayout={({ nativeEvent }) => setMore(nativeEvent.layout.width < upTo(columns.length) - END)}
        style={styles.columns}
        contentContainerStyle={styles.whole}
      >
        <View role="table" style={[styles.whole, { width: upTo(columns.length) }]}>
          <Line
            columns={columns}
            places={places}
            cells={columns.map(({ title, head }) => head ?? title)}
            kind="heading"
          />
          {recordsIn(rows).map((row: Row, at) => (
            <Line key={at} columns={columns} places={places} cells={columns.map(({ cell }) => filled(cell(row, at)))} />
          ))}
          {totals && <Line columns={columns} places={places} cells={totals} kind="total" />}
        </View>
      </Animated.ScrollView>
      {more && <MoreBeside />}
    </View>
  );
}

const filled = (cell: ReactNode) =>
  isValidElement(cell) ? cell : Number.isNaN(cell) ? '-' : String(cell ?? '').trim() || '-';

interface LineProps {
  columns: Pick<Column<any>, 'amount'>[];
  places: object[];
  cells: ReactNode[];
  kind?: 'heading' | 'total';
}

function Line({ columns, places, cells, kind }: LineProps) {
  const { scale } = useScreen();
  return (
    <View role="row" style={styles.row}>
      {cells.map((cell, at) => (
        <Animated.View
          key={at}
          role={kind === 'heading' ? 'columnheader' : 'cell'}
          style={[styles.cell, kind === 'heading' && styles.head, places[at]]}
        >
          {isValidElement(cell) ? (
            cell
          ) : (
            <Text
              style={[
                styles.text,
                { fontSize: scale(kind === 'heading' ? 12 : 13) },
                columns[at]!.amount && styles.amount,
                kind && styles[kind],
              ]}
            >
              {cell}
            </Text>
          )}
        </Animated.View>
      ))}
    </View>
  );
}

/** A cell to type in. */
export function CellInput({ label, ...input }: { label: string } & TextInputProps) {
  const { scale } = useScreen();
  return <TextInput {...selectText} {...input} aria-label={label} style={[styles.input, { fontSize: scale(14) }]} />;
}

const styles = StyleSheet.create({
  table: { marginVertical: 6, borderWidth: 1, borderColor: theme.line, borderRadius: 6, overflow: 'hidden' },
  columns: { flexGrow: 0 },
  whole: { flexGrow: 1 },
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: theme.line },
  // What scrolls by under a cell that stays must not show through.
  cell: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 6,
    paddingVertical: 8,
    backgroundColor: theme.card,
  },
  head: { backgroundColor: theme.main },
  stays: { borderRightWidth: 1, borderRightColor: theme.line },
  text: { color: theme.text },
  amount: { textAlign: 'right' },
  heading: { color: 'white', fontWeight: '600' },
  total: { color: theme.danger, fontWeight: '600' },
  input: {
    height: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: '#B4BCC6',
    borderRadius: 6,
    color: theme.text,
    outlineColor: theme.main,
  },
});
