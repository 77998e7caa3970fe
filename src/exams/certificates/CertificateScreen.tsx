/*
 * Lays out one certificate from its bag alone, asking the server for nothing: the school at the
 * top, then the certificate's name, the student, the wording and three places to sign. Most parts
 * can be missing from the bag, and their lines are then left out or, for the certificate's name,
 * shown as "-".
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { fullName } from '@/core/login';
import { textOf } from '@/core/readHtml';
import { t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import type { CertificateBag } from './certificates';

/** A certificate as it would lie on a table. */
export function CertificateScreen({
  data,
  schoolimage,
  firstname,
  lastname,
  fathername,
  register_number,
  certificateType,
}: CertificateBag) {
  // May be undefined, hence the `?.` at each use. The logo comes from the bag's `schoolimage`, not
  // from here.
  const school = data.InstitutionDetailsRef;
  // Trimmed so that a name of blanks alone counts as empty and its line is dropped below.
  const name = fullName(firstname, lastname).trim();
  // A father "Ali" and number 17 give "Ali · 17"; the number alone gives "17", without a dot.
  const more = [fathername, register_number].filter(Boolean).join(' · ');
  // The wording goes through `textOf` because a `Text` would print HTML tags as they stand; a
  // missing template gives an empty text.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.sheet}>
        <View style={styles.school}>
          {schoolimage && <Image source={{ uri: schoolimage }} style={styles.logo} resizeMode="contain" />}
          <View style={styles.words}>
            <Text style={styles.name}>{school?.name}</Text>
            {school?.address && <Text style={styles.text}>{school.address}</Text>}
            {school?.phone && <FactText label={t('Phone_TEXT')} value={school.phone} />}
          </View>
        </View>
        <Text style={styles.title} role="heading">
          {data.CertificateRef?.certificate_name || '-'}
        </Text>
        {!!certificateType && <Text style={styles.text}>{certificateType}</Text>}
        {name !== '' && <Text style={styles.name}>{name}</Text>}
        {more !== '' && <Text style={styles.text}>{more}</Text>}
        <Text style={styles.body}>{textOf(data.certificate_template ?? '')}</Text>
        <View style={styles.signatures}>
          {(['PRINCIPAL_SIGNATURE_SPACE', 'HOD_SIGNATURE_SPACE', 'TEACHER_SIGNATURE_SPACE'] as const).map((key) => (
            <Text key={key} style={styles.signature}>
              {t(key)}
            </Text>
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

/**
 * `sheet` centres its children at their own width, so `school` and `signatures` need `alignSelf:
 * 'stretch'` to span it; without that, the `flex: 1` inside them would have no full row to share.
 * Each signature takes a third of the row, less the gaps. Its top border is the line to sign on,
 * and the margin of 40 leaves room above it.
 */
const styles = StyleSheet.create({
  page: { padding: 12 },
  sheet: {
    alignItems: 'center',
    gap: 16,
    padding: 18,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
    backgroundColor: theme.card,
  },
  school: { flexDirection: 'row', alignSelf: 'stretch', gap: 14 },
  logo: { width: 80, height: 80 },
  words: { flex: 1, gap: 4 },
  name: { color: theme.main, fontSize: 18, fontWeight: '700' },
  text: { color: theme.text, fontSize: 14 },
  title: { padding: 10, borderWidth: 1, borderColor: 'black', color: theme.text, fontSize: 17, fontWeight: '600' },
  body: { color: theme.text, fontSize: 15, lineHeight: 24, textAlign: 'center' },
  signatures: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 40 },
  signature: {
    flex: 1,
    paddingTop: 6,
    borderTopWidth: 1,
    borderTopColor: theme.faint,
    color: theme.faint,
    fontSize: 12,
    textAlign: 'center',
  },
});
