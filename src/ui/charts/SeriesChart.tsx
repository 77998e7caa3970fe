/*
 * Draws several series over one row of labels, against a scale that all of them share. The values
 * of all series go to `guidesOf`, whose lowest and highest guide set the range; `heightOf` then
 * turns every value into a distance from the bottom of the plot. The scale at the left stays in
 * place while a horizontal list draws one column for each label. The window's measured width flows
 * back into the column width and decides, together with the scroll position, whether the shadow
 * for further columns shows.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import Svg, { Polyline } from 'react-native-svg';
import { keepSwipes } from '../keepSwipes';
import { MoreBeside } from '../MoreBeside';
import { wordWidth } from '../textWidth';
import { theme } from '../theme';
import { guidesOf } from './scale';

/**
 * The name is also the React key of the series in the legend and in each column, so it has to
 * differ between series.
 */
interface Series {
  name: string;
  colour: string;
  /** A value that is no number is shown as missing. */
  points: { label: string; value: number }[];
}

interface Props {
  /** All with the same labels. */
  series: Series[];
  /**
   * With 'lines' each column draws only its own stretch: from the previous point through its own
   * to the next, the outer two lying half a column beyond its edges. The stretches meet at the
   * borders, so a column needs no other column to be rendered.
   */
  kind?: 'bars' | 'lines';
  /** What the values are, above the chart, and what the labels are, below it. */
  caption: string;
  axis: string;
}

/**
 * Height of the plot alone, from the lowest guide to the highest, without the strips above and
 * below it.
 */
const HEIGHT = 220;
/**
 * The least width that a series takes in a column. The bar itself is narrower, and the rest leaves
 * room for the number over it.
 */
const BAR = 34;
/** Room for the labels under the floor, and for a value over the highest line. */
const LABEL = 34;
const OVER = 20;

/**
 * At most two decimals, without trailing zeros: 7.50 reads "7.5" and 3.00 reads "3".
 */
const textOf = (value: number) => (Number.isNaN(value) ? '-' : String(Number(value.toFixed(2))));

/** What the longest of some numbers takes in small digits. */
const roomFor = (values: number[]) => 7 * Math.max(0, ...values.map((value) => textOf(value).length));

/**
 * Several series over the same labels, as bars side by side or as lines. Values below 0 hang from its line. Scrolls sideways
 * where they don't fit, with a shadow where more follow, and draws only what is near the window: there can be thousands.
 */
export function SeriesChart({ series, kind = 'bars', caption, axis }: Props) {
  // 0 until the list has been laid out; the shadow waits for that.
  const [width, setWidth] = useState(0);
  // Changes only on scrolling, so it says nothing yet about a chart that fits its window. That is
  // why the shadow also asks `moreBehind(width)`.
  const [atEnd, setAtEnd] = useState(false);
  // The first series supplies the labels for all. A blank label becomes "-", and without any
  // series the list is empty.
  const labels = series[0]?.points.map(({ label }) => label.trim() || '-') ?? [];
  const values = series.flatMap(({ points }) => points.map(({ value }) => value));
  // Values of 3 and 7, for example, give guides from 0 to 7 in steps of 1. Without values they run
  // from 0 to 10, so top and bottom always differ and `heightOf` never divides by 0.
  const guides = guidesOf(values);
  const [bottom, top] = [guides[0]!, guides.at(-1)!];
  // A number longer than four characters widens the slots of all series: "1234.5" has six and
  // takes 42.
  const bar = Math.max(BAR, roomFor(values));
  // Names are read whole, unless one is very long.
  const word = Math.min(wordWidth(labels, 11) + 8, 100);
  // The largest of three needs: the slots side by side, the longest word, and an even share of the
  // window. Two series with slots of 34 need 2 * 37 + 8 = 82; five labels in a window of 600 get
  // 120 instead, and so fill it.
  const column = Math.max(series.length * (bar + 3) + 8, word, width / labels.length);
  // With guides from -20 to 100, a value of 40 stands at 60 / 120 * 220 = 110. A missing value
  // counts as 0 here, which gives a bar without height.
  const heightOf = (value: number) => (((value || 0) - bottom) / (top - bottom)) * HEIGHT;
  // The height of the zero line, above the bottom as soon as there are negative values: about 37
  // with guides from -20 to 100.
  const floor = heightOf(0);
  // Takes the window's right edge, measured in the content. The last quarter of a column doesn't
  // count: with ten columns of 82, nothing more follows from 799.5 on.
  const moreBehind = (x: number) => column * labels.length > x + column / 4;
  return (
    <View style={styles.chart}>
      <View style={styles.legend}>
        {series.map(({ name, colour }) => (
          <View key={name} style={styles.entry}>
            <View style={[styles.square, { backgroundColor: colour }]} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
      <Text style={styles.caption}>{caption}</Text>
      <View style={styles.row}>
        <View style={[styles.scale, { width: Math.max(32, roomFor(guides) + 6) }]} aria-hidden>
          {guides.map((value) => (
            <Text key={value} style={[styles.number, { bottom: heightOf(value) - 7 }]}>
              {value}
            </Text>
          ))}
        </View>
        <View style={styles.window}>
          {guides.map((value) => (
            <View key={value} style={[styles.guide, { bottom: heightOf(value) + LABEL }, !value && styles.floor]} />
          ))}
          <FlatList
            horizontal
            tabIndex={0}
            {...keepSwipes}
            onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
            onScroll={({ nativeEvent }) => setAtEnd(!moreBehind(nativeEvent.contentOffset.x + width))}
            scrollEventThrottle={50}
            data={labels}
            keyExtractor={(_, at) => String(at)}
            getItemLayout={(_, index) => ({ index, length: column, offset: column * index })}
            initialNumToRender={40}
            renderItem={({ item: label, index: at }) => (
              <View
                role="img"
                aria-label={[label, ...series.map(({ name, points }) => `${name} ${textOf(points[at]!.value)}`)].join(
                  ', ',
                )}
                style={{ width: column }}
              >
                {kind === 'lines' && (
                  <Svg width={column} height={HEIGHT} style={styles.lines}>
                    {series.map(({ name, colour, points }) => (
                      <Polyline
                        key={name}
                        fill="none"
                        stroke={colour}
                        strokeWidth={2.5}
                        points={[-1, 0, 1]
                          .filter((step) => points[at + step])
                          .map((step) => [column * (step + 0.5), HEIGHT - heightOf(points[at + step]!.value)].join())
                          .join(' ')}
                      />
                    ))}
                  </Svg>
                )}
                <View style={styles.bars}>
                  {series.map(({ name, colour, points }) => {
                    // Every series needs a point at each index of the first one; a shorter series
                    // would fail here.
                    const { value } = points[at]!;
                    // The bar spans the distance between this and the floor, whichever is lower.
                    // For -20 on a scale that starts there it runs from 0 up to the floor, while
                    // its number stands above the floor.
                    const end = heightOf(value);
                    return (
                      <View key={name} style={{ width: bar }}>
                        {kind === 'bars' && (
                          <View
                            style={[
                              styles.bar,
                              value < 0 && styles.hanging,
                              { bottom: Math.min(end, floor), height: Math.abs(end - floor), backgroundColor: colour },
                            ]}
                          />
                        )}
                        <Text
                          style={[styles.value, kind === 'lines' && styles.plate, { bottom: Math.max(end, floor) }]}
                          numberOfLines={1}
                        >
                          {textOf(value)}
                        </Text>
                      </View>
                    );
                  })}
                </View>
                <Text style={styles.label} numberOfLines={2}>
                  {label}
                </Text>
              </View>
            )}
          />
          {width > 0 && !atEnd && moreBehind(width) && <MoreBeside />}
        </View>
      </View>
      <Text style={styles.caption}>{axis}</Text>
    </View>
  );
}

/**
 * The numbers of the scale sit 7 below their guide's height, half their line height of 14, to be
 * centred on it. `OVER` shifts the scale, the bars and the lines alike; changed in one place only,
 * they would no longer match the guides.
 */
const styles = StyleSheet.create({
  chart: { width: '100%' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20, marginBottom: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  square: { width: 14, height: 14, borderRadius: 3 },
  name: { color: theme.text, fontSize: 14 },
  caption: { color: theme.main, fontSize: 13, fontWeight: '600', textAlign: 'center' },
  row: { flexDirection: 'row', marginVertical: 6 },
  scale: { height: HEIGHT, marginTop: OVER },
  number: { position: 'absolute', right: 6, color: theme.faint, fontSize: 11, lineHeight: 14 },
  window: { flex: 1, height: OVER + HEIGHT + LABEL, overflow: 'hidden' },
  guide: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: theme.line },
  floor: { backgroundColor: theme.faint },
  bars: { height: HEIGHT, marginTop: OVER, flexDirection: 'row', justifyContent: 'center', gap: 3 },
  value: {
    position: 'absolute',
    width: '100%',
    color: theme.text,
    fontSize: 11,
    lineHeight: 14,
    textAlign: 'center',
  },
  // The line goes on behind the value.
  plate: { marginBottom: 3, backgroundColor: 'rgba(255,255,255,0.8)' },
  bar: { position: 'absolute', alignSelf: 'center', width: 24, borderTopLeftRadius: 3, borderTopRightRadius: 3 },
  hanging: { transform: [{ scaleY: -1 }] },
  label: { height: LABEL, paddingHorizontal: 3, paddingTop: 4, color: theme.text, fontSize: 11, textAlign: 'center' },
  lines: { position: 'absolute', left: 0, top: OVER },
});
