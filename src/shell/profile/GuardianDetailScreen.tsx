/*
 * Draws two cards from its parameters alone: the student on top and the chosen guardian below.
 * GuardianScreen spreads both records into one flat set of parameters, so the student's fields and
 * the guardian's lie side by side in launch. Nothing is fetched or changed here, and the only way
 * on is back.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { shownName } from '@/core/login';
import { useScene } from '@/core/scenes';
import { t } from '@/i18n';
import { Marquee } from '@/ui/Marquee';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { theme } from '@/ui/theme';
import type { Guardian, GuardianLaunch } from './GuardianScreen';

/** One guardian beside the student. */
export default function GuardianDetailScreen(launch: GuardianLaunch & Guardian) {
  // Each label is the React key as well as the text, to which the drawing adds a colon, so no two
  // may be equal. The const assertion keeps every entry a pair; without it label and value would
  // lose their places in the type.
  const lines = [
    ['Relation', launch.relation],
    ['Mobile  ', launch.number],
    ['Email ID', launch.email],
    ['Address', launch.address],
  ] as const;
  // useScene is a hook called inside the markup, so it must run on every render: an early return
  // or a condition above it would break the order of hooks. An absent admission number becomes an
  // empty text, while 0 would still be shown, because ?? replaces only null and undefined.
  return (
    <View style={styles.page}>
      <ScreenHeader headerTitle={t('GUARDIAN_DETAILS_TEXT')} onLeftPress={useScene().back} />
      <ScrollView contentContainerStyle={styles.cards}>
        <View style={[styles.card, styles.student]}>
          <Image source={{ uri: launch.profileimage }} style={styles.photo} />
          <View style={styles.facts}>
            <Text style={styles.name}>{shownName(launch.firstname, launch.lastname)}</Text>
            <Fact label="Admission No" value={String(launch.admissionnumber ?? '')} />
            <Fact label="Class Section " value="-" />
          </View>
        </View>
        <View style={[styles.card, styles.guardian]}>
          <Image source={launch.imageparent} style={styles.picture} />
          <Text style={styles.name}>{launch.guardianname}</Text>
          {lines.map(([label, value]) => (
            <View key={label} style={styles.line}>
              <Text style={styles.label}>{`${label}:`}</Text>
              <Marquee text={value} pass={6000} delay={500} rest={500} />
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The value is nested in the label's Text so that both flow and wrap as one text. It inherits the
 * outer style and changes only the colour.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <Text style={styles.fact}>
    {`${label} : `}
    <Text style={styles.value}>{value}</Text>
  </Text>
);

/**
 * The photo's radius of 35 is half its side of 70, which makes it round; change the two together.
 * The student card has a fixed height, while the guardian card starts at 380 and grows with its
 * lines.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { alignItems: 'center', paddingVertical: 12, gap: 12 },
  card: {
    width: '96%',
    maxWidth: 600,
    borderRadius: 8,
    backgroundColor: 'white',
    boxShadow: '0 2px 6px rgba(0,0,0,0.15)',
  },
  student: { height: 140, flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  photo: { width: 70, height: 70, borderRadius: 35, borderWidth: 2, borderColor: 'orange' },
  facts: { flex: 1, gap: 8 },
  name: { color: theme.main, fontWeight: '600', fontSize: 16 },
  fact: { color: theme.faint, borderTopWidth: 1, borderTopColor: 'lightgray', paddingTop: 6 },
  value: { color: theme.main },
  guardian: { minHeight: 380, alignItems: 'center', gap: 10, padding: 16 },
  picture: { width: 100, height: 100, borderWidth: 1, borderColor: 'lightgray' },
  line: { flexDirection: 'row', width: '100%', paddingVertical: 12, borderTopWidth: 1, borderTopColor: 'lightgray' },
  label: { width: '32%', color: theme.main, fontWeight: '500' },
});
