import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { MarqueeFact } from '@/ui/MarqueeFact';
import { theme } from '@/ui/theme';

interface Props {
  picture?: string;
  /** How wide and high the picture is. */
  size: number;
  name?: string;
  facts: [label: TextKey, value: string | number | null | undefined][];
  /** Milliseconds that a value takes to run by, where it is too long for its line. */
  pass: number;
}

/** What there is to know of somebody, or of an institute, on a page of its own. */
export const InfoPage = ({ picture, size, name, facts, pass }: Props) => (
  <ScrollView contentContainerStyle={styles.page}>
    <Image source={{ uri: picture }} style={[styles.picture, { width: size, height: size }]} resizeMode="contain" />
    <Text style={styles.name} role="heading">
      {name}
    </Text>
    <Text style={styles.band}>{t('INFO_TEXT')}</Text>
    {facts.map(([label, value]) => (
      <MarqueeFact key={label} label={t(label)} value={value} pass={pass} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { padding: 16 },
  picture: { alignSelf: 'center' },
  name: { marginVertical: 10, color: theme.main, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  band: {
    paddingVertical: 10,
    marginBottom: 8,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: theme.line,
    color: theme.main,
    textAlign: 'center',
  },
});
