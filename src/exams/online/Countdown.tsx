import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { theme } from '@/ui/theme';

interface Props {
  /** How much time there is from now on. Without any, nothing ever ends. */
  seconds: number;
  onEnd: () => void;
}

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Goes by the time of day: while a phone sleeps, its timers stand still. */
export function Countdown({ seconds, onEnd }: Props) {
  const [left, setLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!seconds) return;
    const over = Date.now() + seconds * 1000;
    const timer = setInterval(() => {
      const rest = Math.max(0, Math.ceil((over - Date.now()) / 1000));
      setLeft(rest);
      if (rest) return;
      clearInterval(timer);
      end();
    }, 250);
    return () => clearInterval(timer);
  }, [seconds]);
  return (
    <Text role="timer" style={styles.time}>
      {[left / 3600, (left / 60) % 60, left % 60].map(two).join(':')}
    </Text>
  );
}

const styles = StyleSheet.create({
  time: { color: theme.text, fontSize: 18, fontWeight: '700', fontVariant: ['tabular-nums'] },
});
