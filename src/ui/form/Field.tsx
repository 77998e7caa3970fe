import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { theme } from '../theme';
import { useScreen } from '../useScreen';

interface Props {
  /** The field must be filled. Its red star stands in the margin, so that all fields line up. */
  star?: boolean;
  children: ReactNode;
}

export function Field({ star, children }: Props) {
  const { scale } = useScreen();
  return (
    <View style={styles.field}>
      {star && <Text style={[styles.star, { fontSize: scale(13) }]}>*</Text>}
      {children}
    </View>
  );
}

/** Says under a form what the stars mean. */
export const MandatoryNote = () => <Text style={styles.note}>{`* ${t('MANDATORY_FIELD_TEXT')}`}</Text>;

/** The box of every field. */
export const box = {
  height: 50,
  backgroundColor: theme.card,
  borderWidth: 1,
  borderColor: '#B4BCC6',
  borderRadius: 6,
} as const;

const styles = StyleSheet.create({
  field: { marginVertical: 6 },
  star: { position: 'absolute', left: -11, top: 4, color: theme.danger },
  note: { color: theme.danger, textAlign: 'right' },
});
