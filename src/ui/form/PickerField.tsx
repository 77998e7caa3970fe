import type { ReactNode, Ref } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { goingOn, t } from '@/i18n';
import { Icon } from '../Icon';
import { partingAtSlash } from '../textWidth';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box, Field } from './Field';

/** What every picker can be told about its field. */
export interface PickerLooks {
  /** The prompt: it names the field, and stands in it before a choice. */
  defaultValue: string;
  /** The field must be filled. */
  MandatorySign?: boolean;
  borderColor?: string;
  /** The rows are on their way. */
  loading?: boolean;
  /** The rows didn't come: a press on the field asks for them again. */
  onRetry?: () => void;
  /** A press says why there is nothing to choose from. */
  onEmpty?: () => void;
}

interface Props extends PickerLooks {
  ref?: Ref<View>;
  /** What there is to choose from; undefined until that is known. */
  options?: unknown[];
  /** What is chosen, as people hear it. */
  value?: string;
  /** What is chosen, as it is drawn. */
  children?: ReactNode;
  onOpen: () => void;
  disabled: boolean;
  height?: number;
}

/** A low field, as on a card, has room for two lines, and none beside them. */
export const isLow = (height: number | undefined) => height !== undefined && height < box.height;

/** The closed field of a picker. It grows with what is chosen. */
export function PickerField({
  ref,
  defaultValue,
  MandatorySign,
  borderColor = box.borderColor,
  loading,
  onRetry,
  onEmpty,
  options,
  value,
  children,
  onOpen,
  disabled,
  height = box.height,
}: Props) {
  /** Its list has come, without rows: nothing can be filled here, and the field doesn't wait for another either. */
  const empty = disabled && options?.length === 0 && !loading && !onRetry;
  const name = onRetry ? `${goingOn(defaultValue)}: ${t('RETRY_Text')}` : defaultValue;
  return (
    <>
      <Field star={MandatorySign}>
        <Pressable
          ref={ref}
          onPress={onRetry ?? (disabled ? onEmpty : onOpen)}
          disabled={disabled && !onRetry && !onEmpty}
          role="combobox"
          aria-label={name}
          aria-expanded={false} // an open list covers it
          accessibilityValue={value === undefined ? undefined : { text: value }}
          style={[
            styles.field,
            { borderColor: empty ? box.borderColor : borderColor, minHeight: height },
            isLow(height) && styles.low,
            disabled && !onRetry && !onEmpty && styles.disabled,
          ]}
        >
          {value === undefined ? <Prompt text={name} low={isLow(height)} /> : children}
        </Pressable>
        <View style={styles.arrow}>
          {loading ? (
            <ActivityIndicator size="small" color={theme.main} aria-label="Loading" />
          ) : (
            <Icon name={onRetry ? 'refresh-cw' : 'chevron-down'} size={18} color={onRetry ? theme.main : theme.faint} />
          )}
        </View>
      </Field>
      {empty && <Text style={styles.empty}>{t('NO_DATA')}</Text>}
    </>
  );
}

/** A prompt stands in the middle; a long one takes the room at its left as well, so that no word breaks. */
const Prompt = ({ text, low }: { text: string; low: boolean }) =>
  low ? (
    <ButtonItem buttonItemName={text} lines={2} />
  ) : (
    <View style={styles.prompt}>
      <View style={styles.balance} />
      <View style={styles.words}>
        <ButtonItem buttonItemName={text} lines={5} />
      </View>
    </View>
  );

/** The text of the closed field. */
export function ButtonItem({ buttonItemName, lines = 3 }: { buttonItemName: string; lines?: number }) {
  const { scale } = useScreen();
  return (
    <Text style={[styles.text, { fontSize: scale(12) }]} numberOfLines={lines}>
      {partingAtSlash(String(buttonItemName ?? ''))}
    </Text>
  );
}

const styles = StyleSheet.create({
  field: {
    ...box,
    height: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 30,
    paddingVertical: 3,
  },
  prompt: { flexDirection: 'row', justifyContent: 'center', alignSelf: 'stretch', marginLeft: -22 },
  balance: { width: 22, flexShrink: 1000 },
  words: { flexShrink: 1 },
  low: { paddingLeft: 6, paddingRight: 28, paddingVertical: 0 },
  disabled: { opacity: 0.55, backgroundColor: theme.line },
  arrow: { position: 'absolute', right: 12, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  empty: { marginBottom: 6, color: theme.faint, fontSize: 13, textAlign: 'center' },
  text: { color: theme.text, fontWeight: '500', textAlign: 'center' },
});
