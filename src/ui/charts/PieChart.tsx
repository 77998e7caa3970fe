import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { theme } from '../theme';

interface Slice {
  name: string;
  colour: string;
  /** Together they make up the whole. */
  value: number;
}

interface Props {
  slices: Slice[];
  /** What the values are counted in, which stands behind each. */
  unit?: string;
}

const SIZE = 240;
const RADIUS = SIZE / 2;
// A ring as thick as its radius is a disc, and its dashes are the slices.
const RING = RADIUS / 2;
const ROUND = 2 * Math.PI * RING;

/** Where each slice begins, its part of the whole, and the direction of its middle. */
function placed(slices: Slice[]) {
  const whole = slices.reduce((sum, { value }) => sum + value, 0);
  let turned = 0;
  return slices.map((slice) => {
    const start = turned;
    const part = slice.value / whole;
    turned += part;
    const middle = 2 * Math.PI * (start + part / 2);
    return { ...slice, start, part, x: Math.cos(middle), y: Math.sin(middle) };
  });
}

/** Slices with their labels on them, clockwise from the right. */
export function PieChart({ slices, unit = '%' }: Props) {
  const [grown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(grown, { toValue: 1, duration: 2000, useNativeDriver: true }).start();
  }, [grown]);

  const shown = placed(slices);
  return (
    <Animated.View style={[styles.pie, { transform: [{ scale: grown }] }]}>
      <Svg width={SIZE} height={SIZE}>
        {shown.map(({ name, colour, start, part }) => (
          <Circle
            key={name}
            cx={RADIUS}
            cy={RADIUS}
            r={RING}
            fill="none"
            stroke={colour}
            strokeWidth={RADIUS}
            strokeDasharray={`${part * ROUND} ${ROUND}`}
            strokeDashoffset={-start * ROUND}
          />
        ))}
      </Svg>
      {shown.map(({ name, value, x, y }) => (
        <Text
          key={name}
          style={[styles.label, { left: RADIUS * (1 + x * 0.55) - 60, top: RADIUS * (1 + y * 0.55) - 10 }]}
        >
          {`${value}${unit} (${name})`}
        </Text>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pie: { width: SIZE, height: SIZE },
  label: { position: 'absolute', width: 120, textAlign: 'center', color: theme.text, fontSize: 13, fontWeight: '600' },
});
