import { type ReactNode, useState } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Id } from '@/core/login';
import type { ViewCountRecord } from '@/core/requests';
import { type TextKey, t } from '@/i18n';
import { countText } from './countText';
import { dateBubble } from './dateBubble';
import { Dropdown } from './form/Dropdown';
import { Icon } from './Icon';
import { theme } from './theme';
import { useScreen } from './useScreen';
import { ViewByModal } from './ViewByModal';

/** A label and its value, which takes two lines at most unless it is to be read whole. What a row lacks shows as "-". */
export type CardLine = [label: TextKey, value: string | null | undefined, whole?: 'whole'];

export interface StatusRecord {
  id: Id;
  status_name: string;
}

interface Status {
  label: TextKey;
  /** What there is to choose from, and what the row has now. */
  statuses: StatusRecord[];
  now?: string;
  locked?: boolean;
  onChoose: (status: StatusRecord) => void;
}

type Viewers = Pick<ViewCountRecord, 'count' | 'tempArr'>;

interface Props {
  date: string | undefined;
  /** From top to bottom. */
  lines: CardLine[];
  /** A last line whose value can be chosen. */
  status?: Status;
  /** Who has seen the item, where that is told. */
  viewers?: Viewers;
  onPress?: () => void;
}

/** One dated item of a list: a bubble on the line that runs down the list, and beside it a sheet with labelled lines. */
export function TimelineCard({ date, lines, status, viewers, onPress }: Props) {
  const { wide, type, scale } = useScreen();
  const bubble = wide(15);
  const { day, month, year } = dateBubble(date);
  // What can be pressed on its own lies over the card: a button within a button is none to a screen reader.
  const rowHeight = scale(35);
  const over = (status ? rowHeight + 12 : 0) + (viewers ? PILL + GAP : 0);
  return (
    <View>
      <Pressable
        onPress={onPress}
        disabled={!onPress}
        role={onPress && 'button'}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      >
        <View style={[styles.left, { width: wide(17) }]}>
          <View style={[styles.line, { left: wide(8.5) }]} />
          <View style={[styles.bubble, { width: bubble, height: bubble, borderRadius: bubble / 2 }]}>
            <Text style={[styles.date, { fontSize: type(4), fontWeight: '900' }]}>{day}</Text>
            <Text style={[styles.date, { fontSize: type(3), fontWeight: '600' }]}>{month}</Text>
            <Text style={[styles.date, { fontSize: type(2.5) }]}>{year}</Text>
          </View>
        </View>
        <View style={[styles.body, { paddingBottom: 12 + over }]}>
          <Image source={require('../../assets/note-sheet.png')} resizeMode="stretch" style={styles.sheet} />
          {lines.map(([label, value, whole], at) => (
            <Line key={label} label={label} fixed={at < 3}>
              <Text
                style={[styles.value, { fontSize: type(3.5) }]}
                numberOfLines={whole ? undefined : 2}
                allowFontScaling={at >= 3}
              >
                {String(value ?? '').trim() || '-'}
              </Text>
            </Line>
          ))}
        </View>
      </Pressable>
      <View style={[styles.over, { left: wide(17) + 14 }]}>
        {status && <StatusLine {...status} height={rowHeight} />}
        {viewers && <ViewCount {...viewers} />}
      </View>
    </View>
  );
}

interface LineProps {
  label: TextKey;
  fixed?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The first lines of a card keep their size, whatever size of text the device is set to. */
function Line({ label, fixed, style, children }: LineProps) {
  const { type } = useScreen();
  const size = { fontSize: type(3.5) };
  return (
    <View style={[styles.row, style]}>
      <Text style={[styles.label, size]} numberOfLines={2} allowFontScaling={!fixed}>
        {t(label)}
      </Text>
      <Text style={[styles.colon, size]} numberOfLines={1}>
        :
      </Text>
      {children}
    </View>
  );
}

const StatusLine = ({ label, statuses, now, locked, onChoose, height }: Status & { height: number }) => (
  <Line label={label} style={styles.middle}>
    <View style={styles.status}>
      <Dropdown
        options={statuses.length ? statuses : undefined} // a card has nothing to say of a list that didn't come
        defaultValue={now || t('SELECT_STATUS_TEXT')}
        value={statuses.find((status) => status.status_name === now)}
        label={(status) => status.status_name}
        disabled={locked}
        height={height}
        rowHeight={height}
        rowsShown={statuses.length > 4 ? 200 / height : 4}
        onSelect={(_, status) => onChoose(status)}
      />
    </View>
  </Line>
);

function ViewCount({ count, tempArr }: Viewers) {
  const { scale } = useScreen();
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        onPress={() => setOpen(tempArr?.length > 0)}
        role="button"
        aria-label={`Viewed by ${count}`}
        hitSlop={10}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <Icon name="eye" size={scale(15)} color="white" />
        <Text style={[styles.count, { fontSize: scale(13) }]} allowFontScaling={false}>
          {countText(count)}
        </Text>
      </Pressable>
      {open && <ViewByModal visible dismissModal={() => setOpen(false)} UsersList={tempArr} />}
    </>
  );
}

/** The height of the pill, and what it keeps from the lines. */
const PILL = 24;
const GAP = 4;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', paddingRight: 10 },
  pressed: { opacity: 0.6 },
  left: { alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: '#888' },
  bubble: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.accent,
    boxShadow: '0 1px 3px rgba(0,0,0,0.3)',
  },
  date: { color: theme.main },
  body: { flex: 1, marginVertical: 6, paddingHorizontal: 14, paddingTop: 12, gap: 3 },
  sheet: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' },
  row: { flexDirection: 'row' },
  middle: { alignItems: 'center' },
  label: { flex: 1, color: theme.main, fontWeight: '500' },
  colon: { width: '5%', color: theme.main, fontWeight: '500' },
  value: { flex: 1, minWidth: 0, color: theme.text, fontWeight: '500' },
  over: { position: 'absolute', right: 24, bottom: 18, pointerEvents: 'box-none' },
  status: { flex: 1 },
  pill: {
    height: PILL,
    flexDirection: 'row',
    alignSelf: 'flex-end',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: theme.main,
  },
  count: { color: 'white' },
});
