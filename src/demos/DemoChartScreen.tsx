/*
 * Draws a scale and twelve bars from random numbers, and separately posts one sign-in when the
 * screen opens. The two don't touch: the answer never reaches the chart, and a failed request
 * shows as an alert over it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { settings } from '@/core/settings';
import { showAlert } from '@/platform/alerts';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const GUIDES = [100, 75, 50, 25, 0];
/**
 * The chart is 12 × 90 = 1080 wide; the scale takes 60 of it, so each month's column gets (1080 -
 * 60) / 12 = 85.
 */
const COLUMN = 90;

/** Tries whether an outside service can be reached; what it answers is of no interest. */
async function signIn() {
  const { service, username, password } = settings.chartDemo;
  // Without all three settings nothing is sent.
  if (!service || !username || !password) return;
  const waiting = new AbortController();
  // After ten seconds the abort makes `fetch` reject, which ends in the alert below.
  const alarm = setTimeout(() => waiting.abort(), 10000);
  // An HTTP error such as 401 doesn't reject, so it stays silent. `service` is joined as it stands
  // and has to end in "/".
  await fetch(`${service}api/user/authenticate`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ txtSigninEmail: username, txtSigninPassword: password, user_type: 3 }),
    signal: waiting.signal,
  }).catch((error) => showAlert({ text: String(error?.message ?? error) }));
  clearTimeout(alarm);
}

/** A bar for each month, as high as chance will have it. No door leads here at present. */
export function DemoChartScreen() {
  const { height } = useScreen();
  // Drawn by lot once, as a redraw would otherwise change each bar. A value from 0 to below 100
  // serves both as the dollar label and as the bar's height in percent.
  const [values] = useState(() => MONTHS.map(() => 100 * Math.random()));
  useEffect(() => void signIn(), []);
  return (
    <View style={styles.page}>
      <View style={[styles.chart, { height: height - 100 }]}>
        <View style={styles.scale}>
          {GUIDES.map((value) => (
            <Text key={value} style={styles.text}>{`$${value.toFixed(2)}`}</Text>
          ))}
        </View>
        {MONTHS.map((month, at) => (
          <View key={month} role="img" aria-label={`${month} $${values[at]!.toFixed(2)}`} style={styles.column}>
            <View style={styles.room}>
              <View style={[styles.bar, { height: `${values[at]!}%` }]} />
            </View>
            <Text style={styles.text}>{month}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  chart: { width: COLUMN * MONTHS.length, flexDirection: 'row', paddingVertical: 16 },
  scale: { width: 60, justifyContent: 'space-between', alignItems: 'center', marginTop: -8, paddingBottom: 12 },
  column: { flex: 1, alignItems: 'center' },
  room: { flex: 1, justifyContent: 'flex-end' },
  bar: { width: 32, backgroundColor: theme.main },
  text: { height: 20, color: theme.text, fontSize: 12 },
});
