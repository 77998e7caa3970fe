import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { PanResponder, Pressable, StyleSheet, Text, View } from 'react-native';
import { useToday } from '@/core/useToday';
import { dateText } from '@/i18n/dateText';
import { Icon } from './Icon';
import { useOwnSwipes } from './Tabs';
import { textOn } from './textOn';
import { textWidth } from './textWidth';
import { theme } from './theme';

export interface DayMark {
  colour: string;
  /** The colour of its number: black or white unless given, whichever is read better. */
  number?: string;
  /** What the colour stands for, for those who don't see it. */
  meaning?: string;
  /** The colour of a dot under the number. */
  dot?: string;
}

interface Props {
  /** "YYYY-MM" */
  month: string;
  /** By day, "YYYY-MM-DD". */
  marks: Record<string, DayMark>;
  /** The first and the last day that the marks tell of. Those outside are dimmed. */
  period?: [first: string, last: string];
  onMonthChange: (month: string) => void;
  /** Makes buttons of the days. */
  onDayPress?: (date: string) => void;
  todayColour?: string;
}

/** How far a finger goes sideways before it turns the month. */
const SWIPE = 40;

/** The room for the name of a weekday on the smallest phone. */
const NAME = 42;

/** The weekdays' names, shortened further where one of them is too long. */
function weekdays() {
  const week = Array.from({ length: 7 }, (_, at) => dayjs().day(at));
  const names = week.map((day) => dateText(day, 'ddd'));
  return names.some((name) => textWidth(name, 12) > NAME) ? week.map((day) => dateText(day, 'dd')) : names;
}

/** One month, its days filled with the colours of their marks. Arrows and swipes lead to the months around it. */
export function MonthCalendar({ month, marks, period, onMonthChange, onDayPress, todayColour = '#077F6D' }: Props) {
  const first = dayjs(`${month}-01`);
  const today = useToday();
  const days = Array.from({ length: first.daysInMonth() }, (_, at) => first.date(at + 1));
  const turn = (by: number) => onMonthChange(first.add(by, 'month').format('YYYY-MM'));
  useOwnSwipes();
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      if (Math.abs(dx) > SWIPE) turn(dx < 0 ? 1 : -1);
    },
  });
  return (
    <View style={styles.calendar} {...panHandlers}>
      <View style={styles.head}>
        <Arrow name="chevron-left" label="Previous month" onPress={() => turn(-1)} />
        <Text style={styles.title} role="heading">
          {dateText(first, 'MMMM YYYY')}
        </Text>
        <Arrow name="chevron-right" label="Next month" onPress={() => turn(1)} />
      </View>
      <View style={styles.days} aria-hidden>
        {weekdays().map((name, at) => (
          <View key={at} style={styles.cell}>
            <Text style={styles.weekday}>{name}</Text>
          </View>
        ))}
      </View>
      <View style={styles.days}>
        <View style={{ width: `${(100 / 7) * first.day()}%` }} />
        {days.map((day) => {
          const date = day.format('YYYY-MM-DD');
          const mark = marks[date];
          const outside = period && (date < period[0] || date > period[1]);
          const meaning = mark?.meaning ? `, ${mark.meaning}` : '';
          return (
            <Cell
              key={date}
              label={dateText(day, 'dddd, D MMMM') + meaning}
              onPress={onDayPress && (() => onDayPress(date))}
            >
              <View style={[styles.day, mark && { backgroundColor: mark.colour }]}>
                <Text
                  style={[
                    styles.number,
                    date === today && [styles.today, { color: todayColour }],
                    mark && [styles.marked, { color: mark.number ?? textOn(mark.colour) }],
                    outside && styles.dimmed,
                  ]}
                >
                  {day.date()}
                </Text>
                {mark?.dot && <View style={[styles.dot, { backgroundColor: mark.dot }]} />}
              </View>
            </Cell>
          );
        })}
      </View>
    </View>
  );
}

const Cell = ({ label, onPress, children }: { label: string; onPress?: () => void; children: ReactNode }) =>
  onPress ? (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  ) : (
    <View role="img" aria-label={label} style={styles.cell}>
      {children}
    </View>
  );

const Arrow = (arrow: { name: 'chevron-left' | 'chevron-right'; label: string; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={arrow.label}
    onPress={arrow.onPress}
    hitSlop={6}
    style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
  >
    <Icon name={arrow.name} />
  </Pressable>
);

const styles = StyleSheet.create({
  calendar: {
    padding: 10,
    borderRadius: 12,
    backgroundColor: theme.card,
    ...({ touchAction: 'pan-y' } as object), // else a browser would take the swipe for its way back
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: theme.main, fontSize: 17, fontWeight: '700' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / 7}%`, alignItems: 'center', paddingVertical: 3 },
  weekday: { width: NAME, color: theme.faint, fontSize: 12, textAlign: 'center' },
  day: {
    width: '94%',
    maxWidth: 36,
    aspectRatio: 1,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { color: theme.text, fontSize: 15 },
  dot: { position: 'absolute', bottom: 3, width: 5, height: 5, borderRadius: 3 },
  today: { fontWeight: '700' },
  marked: { fontWeight: '600' },
  dimmed: { color: theme.faint, fontSize: 12 },
});
