import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onHardwareBack } from '@/platform/back';
import { Icon } from './Icon';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface LayerProps {
  visible?: boolean;
  /** What it is called, for people who hear the screen. */
  label: string;
  /** What the Back button does, and Escape. */
  onBack: () => void;
  /** What a press beside its content does. */
  onBeside?: () => void;
  slide?: boolean;
  /** Where its content stands: in the middle unless given. */
  contentStyle?: StyleProp<ViewStyle>;
  /** How dark it makes what lies under it. */
  dim?: number;
  /** Runs once it has left the window; only an iPhone tells. */
  onDismiss?: () => void;
  children: ReactNode;
}

/** Lies over the whole window and keeps everything under it out of reach. Every popup stands on one. */
export function PopupLayer({
  visible = true,
  label,
  onBack,
  onBeside,
  slide,
  contentStyle,
  dim = 0.5,
  onDismiss,
  children,
}: LayerProps) {
  const { top, bottom } = useSafeAreaInsets();
  const back = useEffectEvent(() => {
    onBack();
    return true;
  });
  // From the moment in which it is seen.
  useLayoutEffect(() => (visible ? onHardwareBack(back, true) : undefined), [visible]);
  return (
    <Modal
      transparent
      visible={visible}
      animationType={slide ? 'slide' : 'fade'}
      onRequestClose={onBack}
      onDismiss={onDismiss}
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']} // without it, an iPhone held sideways turns everything upright
      aria-label={label}
    >
      <Pressable
        onPress={onBeside}
        {...({ tabIndex: null } as object)} // a number would make it a place for the focus
        aria-hidden
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${dim})` }]}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.window}>
        {/* On a phone, the keyboard's room would take the place of a padding of the view above. */}
        <View
          style={[
            styles.page,
            { paddingTop: 16 + top, paddingBottom: 16 + bottom },
            contentStyle,
            !visible && styles.leaving,
          ]}
        >
          {children}
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

interface CardProps {
  /** What stands in the bar over its content. */
  bar: ReactNode;
  /** The bar is amber, for dark words. */
  amber?: boolean;
  /** Its size, where the content doesn't give it. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function PopupCard({ bar, amber, style, children }: CardProps) {
  const { scale } = useScreen();
  return (
    <View style={[styles.card, { width: scale(300) }, style]}>
      <View style={[styles.bar, { minHeight: scale(50) }, amber && styles.amber]}>{bar}</View>
      {children}
    </View>
  );
}

interface Props extends Omit<CardProps, 'bar'> {
  visible: boolean;
  title: string;
  onClose: () => void;
  /** Only its close button closes it. */
  firm?: boolean;
}

/** A card over the scene, under a bar with its title and a button that closes it. */
export function Popup({ visible, title, onClose, firm, ...card }: Props) {
  const { scale } = useScreen();
  const colour = card.amber ? theme.text : 'white';
  const leave = firm ? () => {} : onClose;
  return (
    <PopupLayer visible={visible} label={title} onBack={leave} onBeside={leave} slide dim={0.4}>
      <PopupCard
        {...card}
        bar={
          <>
            <Text style={[styles.title, { fontSize: scale(16), color: colour }]} role="heading">
              {title}
            </Text>
            <Pressable onPress={onClose} role="button" aria-label="Close" style={styles.close}>
              <Icon name="x" color={colour} />
            </Pressable>
          </>
        }
      />
    </PopupLayer>
  );
}

const styles = StyleSheet.create({
  // While it fades away, a second press belongs to what lies under it.
  leaving: { pointerEvents: 'none' },
  window: { flex: 1, pointerEvents: 'box-none' },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, pointerEvents: 'box-none' },
  card: { maxWidth: '100%', maxHeight: '100%', borderRadius: 10, overflow: 'hidden', backgroundColor: theme.card },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
    backgroundColor: theme.main,
  },
  amber: { backgroundColor: '#EDBD2B' },
  // As large as a finger, without making the bar higher.
  close: {
    width: 44,
    height: 44,
    marginVertical: -4,
    marginRight: -11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // A long word breaks, rather than push the whole card aside.
  title: { flexShrink: 1, minWidth: 0, fontWeight: '700' },
});
