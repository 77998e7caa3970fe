/*
 * Draws HTML or plain text with native components instead of a web view. `blocksOf` turns the
 * string into blocks, and `Blocks` gives each to the component for its kind: picture, table or
 * paragraph. Table cells hold blocks themselves, so the drawing recurses to whatever depth the
 * tables are nested. The caller's text style is handed down all the way.
 */
import { useEffect, useState } from 'react';
import { Image, Linking, ScrollView, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { type Block, blocksOf, type Paragraph, type Run } from '@/core/readHtml';
import { t } from '@/i18n';
import { keepSwipes } from './keepSwipes';
import { theme } from './theme';

interface Props {
  /** HTML from the server, or a text as somebody typed it. */
  html: string;
  /** Of its ordinary text. */
  style?: StyleProp<TextStyle>;
}

/** What somebody has written, drawn as native views: whatever it holds, nothing in it runs. */
export const Html = ({ html, style }: Props) => <Blocks blocks={blocksOf(html)} style={style} />;

interface Part {
  style: Props['style'];
}

/**
 * The kind is told by which property a block has: `address` for a picture, `rows` for a table, and
 * a paragraph is what remains.
 */
const Blocks = ({ blocks, style }: Part & { blocks: Block[] }) => (
  <View style={styles.column}>
    {blocks.map((block, at) => {
      if ('address' in block) return <Picture key={at} {...block} style={style} />;
      if ('rows' in block) return <Table key={at} {...block} style={style} />;
      return <Words key={at} {...block} style={style} />;
    })}
  </View>
);

/**
 * Depth 0 is text outside a list and has no marker. Depth 1 has a marker but no padding, depth 2
 * is padded by 24 and depth 3 by 48.
 */
const Words = ({ runs, heading, depth, marker, style }: Part & Paragraph) => {
  const text = [styles.text, style, heading && styles.bold];
  return (
    <View
      style={[styles.words, { paddingLeft: Math.max(0, depth - 1) * INDENT }]}
      role={heading ? 'heading' : undefined}
    >
      {depth > 0 && <Text style={[text, styles.marker]}>{marker}</Text>}
      <Text style={[text, styles.rest]}>
        {runs.map((run, at) => (
          <Text key={at} style={looksOf(run)} {...(run.link && linkTo(run.link))}>
            {run.text}
          </Text>
        ))}
      </Text>
    </View>
  );
};

/** Scrolls sideways where its columns have no room. */
const Table = ({ rows, style }: Part & { rows: Block[][][] }) => (
  <ScrollView horizontal contentContainerStyle={styles.table} {...keepSwipes}>
    <View style={styles.rest}>
      {rows.map((cells, at) => (
        <View key={at} style={styles.row}>
          {cells.map((blocks, column) => (
            <View key={column} style={styles.cell}>
              <Blocks blocks={blocks} style={style} />
            </View>
          ))}
        </View>
      ))}
    </View>
  </ScrollView>
);

const linkTo = (address: string) => ({ role: 'link', onPress: () => void Linking.openURL(address) }) as const;

/**
 * Struck text wins over underlining, so a struck link shows the line through it and is known as a
 * link by its colour.
 */
const looksOf = ({ bold, italic, underlined, struck, link }: Run): TextStyle => ({
  ...(bold && { fontWeight: '700' }),
  ...(italic && { fontStyle: 'italic' }),
  ...(struck ? { textDecorationLine: 'line-through' } : (underlined || link) && { textDecorationLine: 'underline' }),
  ...(link && { color: theme.main }),
});

/** As large as it is, and never wider than its place. */
function Picture({ address, words, style }: Part & { address: string; words: string }) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [room, setRoom] = useState(0);
  const [gone, setGone] = useState(false);
  // Asks for the picture's own size, which sets its proportions below. A new address clears an
  // earlier failure first, so that it gets its own try.
  useEffect(() => {
    setGone(false);
    Image.getSize(
      address,
      (width, height) => setSize({ width, height }),
      () => setGone(true),
    );
  }, [address]);
  if (gone)
    return <Text style={[styles.text, style, styles.gone]}>{t('IMAGE_NOT_LOADED') + (words && `: ${words}`)}</Text>;
  // Stays 0 until both the picture's size and the room are known; nothing is drawn before, which
  // also avoids dividing by a width of 0. A picture of 800 by 600 in a room of 320 becomes 320 by
  // 240, while one of 100 by 50 keeps its size.
  const width = Math.min(size.width, room);
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      {width > 0 && (
        <Image
          source={{ uri: address }}
          aria-label={words}
          style={{ width, height: (width * size.height) / size.width }}
        />
      )}
    </View>
  );
}

/**
 * Both the step of a nested list and the width of the marker's column, so an inner marker begins
 * right under the text of the outer item.
 */
const INDENT = 24;

const styles = StyleSheet.create({
  column: { gap: 8 },
  words: { flexDirection: 'row' },
  text: { color: theme.text, fontSize: 15, lineHeight: 22 },
  bold: { fontWeight: '700' },
  marker: { width: INDENT },
  gone: { fontStyle: 'italic' },
  // An address or another long word breaks at the edge, rather than run out of the page.
  rest: { flex: 1, minWidth: 0 },
  table: { minWidth: '100%' },
  row: { flexDirection: 'row' },
  cell: { flex: 1, minWidth: 90, padding: 6, borderWidth: 0.5, borderColor: theme.line },
});
