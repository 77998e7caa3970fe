/*
 * Draws the two columns of a filter sheet from state that its caller holds. A press at the left
 * reports a level through onLevel, a press at the right hands the row to choices.choose, and the
 * next props decide what is offered and shown.
 */
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { Again, type SheetInside } from '@/ui/FilterSheet';
import { SelectableRow } from '@/ui/SelectableRow';
import { theme } from '@/ui/theme';

/**
 * Each step's name needs an entry here, since the lookup below takes it for granted.
 */
const LEVELS: Record<string, TextKey> = {
  stream: 'FILTER_STREAM_TEXT',
  class: 'FILTER_CLASS_TEXT',
  section: 'FILTER_SECTION_TEXT',
  subject: 'FILTER_SUBJECT_TEXT',
};

/** The inside of a filter sheet: its levels at the left, what the shown one offers at the right. */
export function FilterLevels({ choices, level, onLevel }: SheetInside) {
  // The stream is offered even while its list is empty, so offered[0] exists as long as the steps
  // include it. Another level appears once it has rows, or has failed, so that its retry can be
  // reached.
  const { steps, lists, chosen, loading, failed } = choices;
  const offered = steps.filter(({ name }) => name === 'stream' || lists[name]?.length || failed === name);
  // A level that a new choice above it has emptied isn't there any more.
  const shown = offered.find(({ name }) => name === level) ?? offered[0]!;
  // The key on the right column makes a new scroll view for each level, which starts at the top. A
  // row is marked by identity, so the chosen one must be the same object as in the list.
  return (
    <View style={styles.columns}>
      <View style={styles.levels} role="tablist">
        {offered.map(({ name }) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={name === shown.name}
            onPress={() => onLevel(name)}
            style={[styles.level, name === shown.name && styles.current]}
          >
            <Text style={styles.name}>{t(LEVELS[name]!)}</Text>
          </Pressable>
        ))}
        {loading && loading !== 'stream' && <ActivityIndicator color="white" aria-label="Loading" />}
      </View>
      <ScrollView key={shown.name} style={styles.options}>
        {(lists[shown.name] ?? []).map((row, index) => (
          <SelectableRow
            key={`${shown.id(row)}-${index}`}
            text={shown.label(row)}
            isSelected={chosen[shown.name] === row}
            onClick={() => choices.choose(shown.name, row)}
          />
        ))}
        {loading === shown.name && <ActivityIndicator color={theme.main} aria-label="Loading" />}
        {failed === shown.name && <Again onPress={choices.retry} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  levels: { width: '40%', backgroundColor: '#37393F' },
  level: { minHeight: 54, justifyContent: 'center', paddingHorizontal: 14 },
  current: { backgroundColor: theme.main },
  name: { color: 'white', fontSize: 15, fontWeight: '600' },
  options: { flex: 1 },
});
