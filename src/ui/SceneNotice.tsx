import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FAILED } from '@/core/server';
import { t } from '@/i18n';
import { Icon, type IconName } from './Icon';
import { theme } from './theme';

interface NoticeButton {
  /** What the button does, and says. */
  onPress: () => void;
  button: string;
}

interface Props extends NoticeButton {
  icon: IconName;
  text: string;
  /** Another way on. */
  other?: NoticeButton;
}

/** Fills a scene, or a part of it, that has nothing else to show: why, and what one can do, however much is said of it. */
export const SceneNotice = ({ icon, text, other, ...first }: Props) => (
  <View style={styles.page}>
    <Icon name={icon} size={48} color={theme.faint} />
    <Text style={styles.text} numberOfLines={10}>
      {text}
    </Text>
    <Button {...first} />
    {other && <Button {...other} />}
  </View>
);

const Button = ({ onPress, button }: NoticeButton) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
    <Text style={styles.label}>{button}</Text>
  </Pressable>
);

interface RetryProps extends Pick<Props, 'other'> {
  /** What went wrong, where that is known. */
  why?: string;
  again: () => void;
}

/** Stands in the place of what didn't come, which can be asked for again. */
export const RetryNotice = ({ why = FAILED, again, other }: RetryProps) => (
  <SceneNotice icon="alert-circle" text={why} button={t('RETRY_Text')} onPress={again} other={other} />
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 32 },
  text: { maxWidth: '100%', color: theme.faint, fontSize: 16, textAlign: 'center' },
  button: { paddingHorizontal: 28, paddingVertical: 12, borderRadius: 24, backgroundColor: theme.accent },
  pressed: { opacity: 0.7 },
  label: { color: theme.main, fontWeight: '600', fontSize: 15 },
});
