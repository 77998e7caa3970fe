/*
 * Draws the text fields of a form: plain, numeric and multi-line. The exported variants pass their
 * props on to one private component and add at most a flag, which decides keyboard, return key and
 * size. Given a value, the text lives with the caller and comes back through onChangeText.
 */
import type { Ref } from 'react';
import { type KeyboardTypeOptions, StyleSheet, TextInput } from 'react-native';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { box, Field } from './Field';

interface Props {
  ref?: Ref<TextInput>;
  /** The field must be filled. */
  showStartText?: boolean;
  value?: string;
  /** The first text of a field that keeps its own. No screen has such a field at present. */
  defaultValue?: string;
  onChangeText: (text: string) => void;
  onBlur?: () => void;
  /** The keyboard's "done" key was pressed. */
  onSubmitEditing?: () => void;
  /**
   * Also the field's accessible name, so it must make sense once the prompt itself is hidden by
   * text.
   */
  placeHolder: string;
  keybaordType?: KeyboardTypeOptions;
  editable?: boolean;
  maxLength?: number;
}

interface Looks {
  area?: boolean;
  numeric?: boolean;
}

/**
 * What isn't named here, such as ref, value and the callbacks, reaches TextInput through the
 * spread. The numeric flag outranks keybaordType.
 */
function FormText({ showStartText, placeHolder, keybaordType, area, numeric, ...input }: Props & Looks) {
  const { scale } = useScreen();
  return (
    <Field star={showStartText}>
      <TextInput
        {...input}
        placeholder={placeHolder}
        aria-label={placeHolder}
        placeholderTextColor={theme.faint}
        keyboardType={numeric ? 'numeric' : keybaordType}
        multiline={area}
        returnKeyType={area ? undefined : 'done'}
        selectTextOnFocus
        underlineColorAndroid="transparent"
        style={[
          styles.input,
          { fontSize: scale(13) },
          area && styles.area,
          numeric && styles.numeric,
          input.editable === false && styles.fixed,
        ]}
      />
    </Field>
  );
}

export const FormTextInput = (props: Props) => <FormText {...props} />;
export const InputComponent = FormTextInput;
/**
 * The keyboard is only a hint: pasted letters still arrive in onChangeText.
 */
export const TextInputNumeric = (props: Props) => <FormText {...props} numeric />;
export const TextInputArea = (props: Props) => <FormText {...props} area />;

/**
 * Later styles win: the area's height of 150 replaces the 50 from box.
 */
const styles = StyleSheet.create({
  input: { ...box, paddingHorizontal: 12, textAlign: 'left', color: theme.text, outlineColor: theme.main },
  area: { height: 150, paddingVertical: 12, textAlignVertical: 'top' },
  numeric: { width: '75%' },
  fixed: { backgroundColor: theme.page, color: theme.faint },
});
