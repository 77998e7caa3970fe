import dayjs from 'dayjs';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { dateText } from '@/i18n/dateText';
import { Icon } from './Icon';
import { textWidth } from './textWidth';
import { theme } from './theme';

interface DayMark {
  colour: string;
  /** What the colour stands for, for those who don't see it. */
  meaning?: string;
}

interface Props {
  /** "YYYY-MM" */
  month: string;
  /** By day, "YYYY-MM-DD". */
  marks: Record<string, DayMark>;
  /** The first and the last day that the marks tell of. Those outside are dimmed. */
  period?: [first: string, last: string];
  onMonthChange: (month: string) => void;
}

/** The room for the name of a weekday on the smallest phone. */
const NAME = 42;

/** The weekdays' names, shortened further where one of them is too long. */
function weekdays() {
  const week = Array.from({ length: 7 }, (_, at) => dayjs().day(at));
  const names = week.map((day) => dateText(day, 'ddd'));
  return names.some((name) => textWidth(name, 12) > NAME) ? week.map((day) => dateText(day, 'dd')) : names;
}

/** One month, its days filled with the colours of their marks, and arrows to the months around it. */
export function MonthCalendar({ month, marks, period, onMonthChange }: Props) {
  const first = dayjs(`${month}-01`);
  const today = dayjs().format('YYYY-MM-DD');
  const days = Array.from({ length: first.daysInMonth() }, (_, at) => first.date(at + 1));
  const turn = (by: number) => onMonthChange(first.add(by, 'month').format('YYYY-MM'));
  return (
    <View style={styles.calendar}>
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
            <View key={day.date()} style={styles.cell} role="img" aria-label={dateText(day, 'dddd, D MMMM') + meaning}>
              <View style={[styles.day, mark && { backgroundColor: mark.colour }]}>
                <Text
                  style={[
                    styles.number,
                    date === today && styles.today,
                    mark && styles.marked,
                    outside && styles.dimmed,
                  ]}
                >
                  {day.date()}
                </Text>
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
}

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
  calendar: { padding: 10, borderRadius: 12, backgroundColor: theme.card },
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
  today: { color: '#077F6D', fontWeight: '700' },
  // White can't be read on the light ones among the colours.
  marked: { color: theme.text, fontWeight: '600' },
  dimmed: { color: theme.faint, fontSize: 12 },
});
