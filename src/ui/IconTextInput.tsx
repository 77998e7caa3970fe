/*
 * Draws one line of a form on a dark or coloured ground, in white. It keeps no state: the text
 * goes out through `onChangeText`, and whether a password is hidden is up to the parent. Props not
 * named in the parameters go straight to the `TextInput`, after the defaults, so they would
 * override them.
 */
import type { Ref } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from './Icon';

interface Props {
  imageSource: ImageSourcePropType;
  /**
   * Ends up on the inner `TextInput`, so a parent can focus the field.
   */
  Ref?: Ref<TextInput>;
  placeholder: string;
  /**
   * A press on the eye doesn't change this here; the parent has to do so in `onCLickPasswordShow`.
   */
  secureTextEntry?: boolean;
  onChangeText: (text: string) => void;
  onSubmitEditing?: () => void;
  showPassWordIcon?: boolean;
  onCLickPasswordShow?: () => void;
  showPassword?: boolean;
}

/** A field of the sign-in form: a picture, the text and, for a password, an eye that shows it. */
export const IconTextInput = ({
  imageSource,
  Ref,
  placeholder,
  onCLickPasswordShow,
  showPassWordIcon,
  showPassword,
  ...input
}: Props) => (
  <View style={styles.row}>
    <Image source={imageSource} style={styles.picture} resizeMode="contain" />
    <TextInput
      ref={Ref}
      style={styles.input}
      placeholder={placeholder}
      placeholderTextColor="rgba(255,255,255,0.75)"
      aria-label={placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      underlineColorAndroid="transparent"
      {...input}
    />
    {showPassWordIcon && (
      <Pressable
        onPress={onCLickPasswordShow}
        hitSlop={10}
        role="button"
        aria-label={showPassword ? 'Show password' : 'Hide password'}
      >
        <Icon name={showPassword ? 'eye-off' : 'eye'} color="white" size={20} />
      </Pressable>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 52,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(255,255,255,0.6)',
  },
  picture: { width: 22, height: 22 },
  input: { flex: 1, minWidth: 0, height: 48, color: 'white', fontSize: 16, outlineWidth: 0 },
});
