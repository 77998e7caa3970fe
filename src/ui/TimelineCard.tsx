import { memo, type ReactNode, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Id } from '@/core/login';
import { isOne } from '@/core/server';
import { t } from '@/i18n';
import { countText } from './countText';
import { Dropdown } from './form/Dropdown';
import { Icon } from './Icon';
import { theme } from './theme';
import { useScreen } from './useScreen';

type Place = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

/** The labels and values of a card's rows, by place. */
export type CardRows = { [N in Place as `itemtitle${N}`]?: string } & { [N in Place as `titledata${N}`]?: string };

export interface StatusRecord {
  id: Id;
  status_name: string;
}

interface StatusProps {
  /** What there is to choose from. */
  Source?: StatusRecord[];
  /** The status before a choice. */
  defaultValue?: string;
  disabled?: boolean | number | string;
  onSelectStatus?: (index: number, status: StatusRecord) => void;
}

export interface TimelineCardProps extends CardRows, StatusProps {
  onClick?: () => void;
  /** The three lines of the date bubble. */
  day: string;
  month: string;
  year: string;
  /** Shows row 5. */
  booleanText?: boolean;
  /** Shows row 6. */
  booleanTexttwo?: boolean | number | string;
  /** Row 4 offers a status to choose in place of its value. */
  ShowDropDown?: boolean | number | string;
  EnableViewCount?: boolean;
  ViewCount?: number;
  onPressViewCount?: () => void;
}

/** One dated item of a list: a bubble on the line that runs down the list, and beside it a sheet with labelled rows. */
export const TimelineCard = memo(function TimelineCard(card: TimelineCardProps) {
  const { wide, scale } = useScreen();
  const bubble = wide(15);
  const row = (place: Place, lines: number, fixed = false, control?: ReactNode) => (
    <CardRow
      key={place}
      label={card[`itemtitle${place}`]}
      value={card[`titledata${place}`]}
      size={wide(3.5)}
      lines={lines}
      fixed={fixed}
      control={control}
    />
  );
  return (
    <Pressable onPress={card.onClick} role="button" style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
      <View style={[styles.left, { width: wide(17) }]}>
        <View style={[styles.line, { left: wide(8.5) }]} />
        <View style={[styles.bubble, { width: bubble, height: bubble, borderRadius: bubble / 2 }]}>
          <Text style={[styles.date, { fontSize: wide(4), fontWeight: '900' }]}>{card.day}</Text>
          <Text style={[styles.date, { fontSize: wide(3), fontWeight: '600' }]}>{card.month}</Text>
          <Text style={[styles.date, { fontSize: wide(2.5) }]}>{card.year}</Text>
        </View>
      </View>
      <View style={styles.body}>
        <Image source={require('../../assets/note-sheet.png')} resizeMode="stretch" style={styles.sheet} />
        {row(1, 1, true)}
        {row(2, 2, true)}
        {card.itemtitle7 ? row(7, 1, true) : null}
        {card.itemtitle8 ? row(8, 1, true) : null}
        {row(3, 1, true)}
        {card.booleanText === true && row(5, 100)}
        {isOne(card.booleanTexttwo) && row(6, 100)}
        {row(4, 1, false, isOne(card.ShowDropDown) && <StatusDropdown {...card} />)}
        {card.EnableViewCount === true && (
          <Pressable
            onPress={card.onPressViewCount}
            role="button"
            aria-label={`Viewed by ${card.ViewCount ?? ''}`}
            hitSlop={8}
            style={styles.pill}
          >
            <Icon name="eye" size={scale(15)} color="white" />
            <Text style={[styles.count, { fontSize: scale(13) }]}>{countText(card.ViewCount)}</Text>
          </Pressable>
        )}
      </View>
    </Pressable>
  );
});

interface RowProps {
  label?: string;
  value?: string;
  size: number;
  lines: number;
  fixed: boolean;
  /** Stands in the place of the value. */
  control?: ReactNode;
}

const CardRow = ({ label, value, size, lines, fixed, control }: RowProps) => (
  <View style={[styles.row, control ? styles.middle : null]}>
    <Text style={[styles.label, { fontSize: size }]} numberOfLines={1} allowFontScaling={!fixed}>
      {label}
    </Text>
    <Text style={[styles.colon, { fontSize: size }]}>{label === undefined ? '' : ':'}</Text>
    {control || (
      <Text style={[styles.value, { fontSize: size }]} numberOfLines={lines} allowFontScaling={!fixed}>
        {value}
      </Text>
    )}
  </View>
);

/** Shows what was chosen; the screen takes it to the server. A press on it, open or not, is none on the card. */
function StatusDropdown({ Source = [], defaultValue, disabled, onSelectStatus }: StatusProps) {
  const { scale } = useScreen();
  const [chosen, setChosen] = useState<StatusRecord>();
  const height = scale(35);
  return (
    <Pressable focusable={false} style={styles.status}>
      <Dropdown
        options={Source}
        defaultValue={defaultValue || t('SELECT_STATUS_TEXT')}
        value={chosen}
        label={(status) => status.status_name}
        disabled={isOne(disabled)}
        height={height}
        rowHeight={height}
        rowsShown={Source.length > 4 ? 200 / height : 4}
        onSelect={(index, status) => {
          setChosen(status);
          onSelectStatus?.(index, status);
        }}
      />
    </Pressable>
  );
}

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
  body: { flex: 1, marginVertical: 6, paddingHorizontal: 14, paddingVertical: 12, gap: 3 },
  sheet: { position: 'absolute', left: 0, top: 0, width: '100%', height: '100%' },
  row: { flexDirection: 'row' },
  middle: { alignItems: 'center' },
  status: { flex: 1 },
  label: { flex: 1, color: theme.main, fontWeight: '500' },
  colon: { width: '5%', color: theme.main, fontWeight: '500' },
  value: { flex: 1, color: theme.text, fontWeight: '500' },
  pill: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    alignItems: 'center',
    gap: 6,
    marginTop: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 5,
    backgroundColor: theme.main,
  },
  count: { color: 'white' },
});
