/*
 * Keeps the choices that narrow a list in a sheet at the bottom of the screen, of which just the
 * bar shows while it is closed. The bar toggles `open`, which drives the spring animation and also
 * decides whether the choices and the two buttons are mounted. Taps on chips go straight into the
 * shared `choices` object, so they count before anything is applied. `apply` closes the sheet,
 * writes the chosen labels into the bar and calls `onApply`; `clear` empties the choices but
 * leaves the sheet open and the bar's text as it was.
 */
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, Animated, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Choices } from '@/core/useChoices';
import { t } from '@/i18n';
import { ChipButton } from './ChipButton';
import { Icon } from './Icon';
import { theme } from './theme';
import { useBack } from './useBack';
import { useScreen } from './useScreen';

/**
 * In pixels, the part of the sheet that stays visible when closed. The strip, the bar's own height
 * and the closed offset all use it, so they have to change together.
 */
const BAR = 50;

/**
 * What a layout of the choices receives. It is mounted anew at each opening, so whatever has to
 * outlast a closing belongs in `choices` or `level`, not in its own state.
 */
export interface SheetInside {
  choices: Choices;
  /** The choice that is looked at, where only one shows at a time. It stays while the sheet is closed. */
  level: string | undefined;
  onLevel: (name: string) => void;
}

interface Props {
  choices: Choices;
  /**
   * Gets no argument: the caller reads the filter from the same `choices` object it passed in.
   */
  onApply: () => void;
  /** How the choices are laid out: all at once, unless given. The marks of another layout alone say what was applied. */
  Inside?: (props: SheetInside) => ReactElement;
}

/** The sheet that slides up over a list, with a row of chips for each choice that narrows it. */
export function FilterSheet({ choices, onApply, Inside = ChipGroups }: Props) {
  const { height } = useScreen();
  const [open, setOpen] = useState(false);
  // The labels as they were at the last press of apply, joined for the bar. Later taps on chips
  // don't alter it until apply is pressed again.
  const [applied, setApplied] = useState('');
  const [level, setLevel] = useState<string>();
  /** The height of what it lies over: little is left of a phone held sideways. */
  const [room, setRoom] = useState(height);
  useBack(open, () => setOpen(false));
  // The initializer runs once, so every render works on the same animated value: 0 is closed, 1 is
  // open.
  const [up] = useState(() => new Animated.Value(0));
  // Each change of `open` starts a spring from wherever the sheet is just then, so a press in the
  // middle of the movement turns it round without a jump.
  useEffect(() => {
    Animated.spring(up, {
      toValue: open ? 1 : 0,
      velocity: 5,
      tension: 40,
      friction: 10,
      useNativeDriver: true,
    }).start();
  }, [open, up]);

  const apply = () => {
    setOpen(false);
    // A step's choice may be missing, one row or an array of rows. Wrapping it in an array and
    // flattening makes these alike: nothing, one label or several. With A chosen in the first
    // step, none in the second and B and C in the third, the text is "A, B, C".
    setApplied(choices.steps.flatMap((step) => [choices.chosen[step.name] ?? []].flat().map(step.label)).join(', '));
    onApply();
  };

  const clear = () => {
    setLevel(undefined);
    choices.clear();
  };

  // At most four fifths of the window, and never more than the measured room. A window 800 high
  // with 700 of room gives 640; one 360 high with 250 of room gives 250. Until the first layout
  // `room` is the window's height, so the four fifths decide.
  const sheet = Math.round(Math.min(height * 0.8, room));
  // Closed, the sheet is pushed down by all but its bar: 590 for a sheet of 640.
  const translateY = up.interpolate({ inputRange: [0, 1], outputRange: [sheet - BAR, 0] });
  return (
    <>
      <View style={styles.strip} />
      <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} />
      <Animated.View style={[styles.sheet, { height: sheet, transform: [{ translateY }] }]}>
        <Pressable style={styles.bar} onPress={() => setOpen(!open)} role="button" aria-expanded={open}>
          <View style={styles.words}>
            <Text style={styles.title}>{t('FILTERBUTTON_TEXT')}</Text>
            {Inside === ChipGroups && applied !== '' && (
              <Text style={styles.applied} numberOfLines={1}>
                {applied}
              </Text>
            )}
          </View>
          <Icon name={open ? 'arrow-down' : 'arrow-up'} />
        </Pressable>
        {open && (
          <>
            <Inside choices={choices} level={level} onLevel={setLevel} />
            <View style={styles.foot}>
              <FootButton text={t('FILTER_CLEAR_TEXT')} onPress={clear} />
              <FootButton text={t('FILTER_APPLY_TEXT')} main onPress={apply} />
            </View>
          </>
        )}
      </Animated.View>
    </>
  );
}

/**
 * The layout used by default, with the groups of all steps under each other. It has no need of
 * `level`. A step without a list yet shows its title with no chips, and the spinner or the retry
 * button appears in the group of the step concerned.
 */
const ChipGroups = ({ choices }: SheetInside) => (
  <ScrollView style={styles.body} contentContainerStyle={styles.groups}>
    {choices.steps.map((step) => (
      <Group key={step.name} title={t(step.prompt)}>
        {(choices.lists[step.name] ?? []).map((row, at) => {
          // Compared with `===`, so where rows are objects, an equal copy of the chosen row would
          // not be marked.
          const chosen = choices.chosen[step.name] === row;
          return (
            <ChipButton
              key={`${step.id(row)}-${at}`}
              ButtonName={step.label(row)}
              isBordered={!chosen}
              isRounded={chosen}
              onPress={() => choices.choose(step.name, row)}
            />
          );
        })}
        {choices.loading === step.name && <ActivityIndicator color={theme.main} aria-label="Loading" />}
        {choices.failed === step.name && <Again onPress={choices.retry} />}
      </Group>
    ))}
  </ScrollView>
);

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View role="radiogroup" aria-label={title}>
    <Text style={styles.group}>{title}</Text>
    <View style={styles.chips}>{children}</View>
  </View>
);

/** In place of choices that didn't come. */
export const Again = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} role="button" style={({ pressed }) => [styles.again, pressed && styles.pressed]}>
    <Icon name="refresh-cw" size={16} />
    <Text style={styles.applied}>{t('RETRY_Text')}</Text>
  </Pressable>
);

const FootButton = ({ text, main, onPress }: { text: string; main?: boolean; onPress: () => void }) => (
  <Pressable
    onPress={onPress}
    role="button"
    style={({ pressed }) => [styles.half, main && styles.main, pressed && styles.pressed]}
  >
    <Text style={[styles.title, main && styles.white]}>{text}</Text>
  </Pressable>
);

/**
 * `strip` takes up the bar's height in the normal flow, so the closed bar doesn't cover the end of
 * the list. `room` is there to be measured and lets touches through to what lies under it.
 */
const styles = StyleSheet.create({
  strip: { height: BAR },
  room: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: 'white',
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    overflow: 'hidden',
    boxShadow: '0 -2px 8px rgba(0,0,0,0.15)',
  },
  bar: {
    height: BAR,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 14,
    backgroundColor: theme.accent,
  },
  title: { color: theme.main, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  words: { flexShrink: 1, alignItems: 'center' },
  applied: { color: theme.main, fontSize: 13 },
  again: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  white: { color: 'white' },
  body: { flex: 1 },
  groups: { padding: 14, gap: 18 },
  group: { color: theme.main, fontSize: 15, fontWeight: '600', marginBottom: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, minHeight: 12 },
  foot: { flexDirection: 'row', height: 54, borderTopWidth: 1, borderTopColor: theme.line },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  main: { backgroundColor: theme.main },
  pressed: { opacity: 0.7 },
});
