import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onceOnly } from '@/platform/taps';
import { Icon, type IconName } from './Icon';
import { theme } from './theme';
import { useBack } from './useBack';

export interface BarButton {
  /** What it does, for people who hear the screen. */
  label: string;
  icon?: IconName;
  image?: ImageSourcePropType;
  /** A count at the button's corner; 0 shows none. */
  badge?: number;
  onPress: () => void;
}

export interface TitleBarProps {
  title: string;
  /** Absent where there is nothing to go back to. */
  left?: BarButton;
  right?: BarButton[];
}

/** Without what the device itself shows at the top. */
export const BAR_HEIGHT = 56;

/** The bar over every scene: the router draws it for most, `ScreenHeader` for those that keep their own. */
export function TitleBar({ title, left, right = [] }: TitleBarProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top, height: BAR_HEIGHT + top }]}>
      <View style={styles.side}>{left && <Button {...left} onPress={() => onceOnly(left.onPress)} />}</View>
      <Text style={styles.title} numberOfLines={1} role="heading" aria-level={1}>
        {title}
      </Text>
      <View style={[styles.side, styles.right]}>
        {right.map((button) => (
          <Button key={button.label} {...button} />
        ))}
      </View>
    </View>
  );
}

function Button({ label, icon, image, badge = 0, onPress }: BarButton) {
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={badge ? `${label}, ${badge}` : label}
      hitSlop={6}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {icon && <Icon name={icon} color="white" />}
      {image && <Image source={image} style={styles.image} />}
      {badge > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{badge}</Text>
        </View>
      )}
    </Pressable>
  );
}

export interface SceneBar extends Partial<TitleBarProps> {
  onBack?: () => void;
}

/** A screen's own title and buttons in the bar that the router draws over it, and its own way back, by arrow and by button. */
export function useTitleBar({ title, left, right, onBack }: SceneBar) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    // Without one of its own, a screen keeps the title of the scene table.
    navigation.setOptions({ ...(title !== undefined && { title }), bar: { left, right, onBack } } as object);
  });
  useBack(!!onBack, () => onBack?.());
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: theme.main, paddingHorizontal: 4 },
  side: { minWidth: 48, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  title: { flex: 1, color: 'white', fontSize: 18, fontWeight: '600', textAlign: 'center' },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  pressed: { backgroundColor: 'rgba(255,255,255,0.15)' },
  image: { width: 25, height: 25 },
  badge: {
    position: 'absolute',
    top: 2,
    right: 0,
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: theme.accent,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: theme.main, fontSize: 11, fontWeight: '700' },
});
