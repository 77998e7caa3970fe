/*
 * Draws a row of tabs, one for each report, with the number of its rows in a badge. The choice is
 * held by the caller: a press only reports the tab's position, and the tab changes once `chosen`
 * comes back with it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { theme } from '@/ui/theme';

interface Props {
  /**
   * `title` serves as the tab's key too, so no two headings may share one.
   */
  headings: { title: TextKey; count: number }[];
  /**
   * Position in `headings`, counted from 0; with 1, the second tab is the selected one.
   */
  chosen: number;
  onChoose: (at: number) => void;
}

/** The reports to choose from, each with how many rows it holds so far. */
export const ReportHeadings = ({ headings, chosen, onChoose }: Props) => (
  <View style={styles.panel}>
    <Text style={styles.title} role="heading">
      {t('TOTAL_STUDENTS')}
    </Text>
    <View role="tablist" style={styles.tabs}>
      {headings.map(({ title, count }, at) => {
        // Decides both what a screen reader hears as selected and the colours, which turn around
        // for the chosen tab.
        const own = at === chosen;
        return (
          <Pressable
            key={title}
            role="tab"
            aria-selected={own}
            aria-label={`${t(title)}, ${count}`}
            onPress={() => onChoose(at)}
            style={[styles.tab, own && styles.chosen]}
          >
            <Text style={[styles.text, own && styles.own]}>{t(title)}</Text>
            <View style={[styles.badge, own && styles.ownBadge]}>
              <Text style={[styles.count, own && styles.white]}>{count}</Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  </View>
);

/**
 * Background of the tabs not chosen, and the colour of the number on their white badge.
 */
const DARK = 'rgb(45,52,59)';

/**
 * In the style arrays above, the later entry wins, so `chosen`, `own`, `ownBadge` and `white`
 * override the plain styles. They belong together: a chosen tab is white, so its text and badge
 * need the theme's colour to be seen. The badge's radius is half its height of 26, which makes a
 * circle for a short count and a longer pill for a wide one.
 */
const styles = StyleSheet.create({
  panel: { marginTop: 12, marginBottom: 6, backgroundColor: theme.main },
  title: { padding: 10, color: 'white', fontSize: 15, fontWeight: '700', textAlign: 'center' },
  tabs: { flexDirection: 'row' },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    padding: 8,
    backgroundColor: DARK,
  },
  chosen: { backgroundColor: 'white' },
  text: { flexShrink: 1, color: 'white', fontSize: 14, fontWeight: '600', textAlign: 'center' },
  own: { color: theme.main },
  badge: {
    minWidth: 26,
    height: 26,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: 'white',
  },
  ownBadge: { backgroundColor: theme.main },
  count: { color: DARK, fontSize: 12, fontWeight: '700' },
  white: { color: 'white' },
});
