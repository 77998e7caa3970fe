/*
 * Draws toasts, message banners and alerts from three stores outside React, so code that isn't a
 * component can raise one. `Notices` subscribes to all three and draws whatever they hold;
 * `showToast` writes the toast store, while the alerts and messages come from the platform
 * modules. Nothing is closed in the views themselves: a timer or a press changes the store, and
 * the next render leaves the notice out. There is room for one toast and one banner at a time, but
 * for several alerts, each on its own popup layer.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AlertOptions, openAlerts } from '@/platform/alerts';
import { shownMessages } from '@/platform/push';
import { watched } from '@/platform/watched';
import { PopupLayer } from './Popup';
import { BAR_HEIGHT } from './TitleBar';
import { textOn } from './textOn';
import { theme } from './theme';
import { useLong } from './useLong';

export interface Toast {
  text: string;
  /**
   * Picks the background from `TOAST_COLORS`; plain when left out.
   */
  kind?: 'plain' | 'success' | 'danger';
  /** The foot of the screen, unless given; the top is under the title bar. */
  at?: 'top' | 'middle' | 'foot';
  /** The label of a button that closes it early. */
  button?: string;
  /**
   * Milliseconds until it goes, 2000 when left out. A 0 is kept as 0, since only a missing value
   * gets the default.
   */
  duration?: number;
}

/**
 * Holds the toast on show, or null for none.
 */
const toast = watched<Toast | null>(null);

/** A short notice that goes by itself. A new one takes the place of the old. */
export const showToast = (notice: Toast) => toast.set({ ...notice });

/** Draws toasts, and the alerts and notifications that the system doesn't draw itself, over whatever scene is open. */
export function Notices() {
  const alerts = useSyncExternalStore(openAlerts.subscribe, openAlerts.current, openAlerts.current);
  const notice = useSyncExternalStore(toast.subscribe, toast.current, toast.current);
  const message = useSyncExternalStore(shownMessages.subscribe, shownMessages.current, shownMessages.current);
  return (
    <>
      {message && <MessageBanner key={message.id} title={message.title} body={message.body} />}
      {notice && <ToastView notice={notice} />}
      {alerts.map((alert) => (
        <AlertView key={alert.id} alert={alert} close={() => openAlerts.close(alert)} />
      ))}
    </>
  );
}

interface AlertProps {
  /**
   * With all options filled in, an absent title or text is '' and its line is left out below.
   */
  alert: Required<AlertOptions>;
  close: () => void;
}

/** A scene draws one itself where the question makes no sense once the scene has gone on. */
export function AlertView({ alert, close }: AlertProps) {
  // Back and a press beside the card both end here, and do nothing for an alert that isn't
  // cancelable: that one goes only by its buttons.
  const dismiss = () => {
    if (alert.cancelable) close();
  };
  const name = alert.title || alert.text;
  // The second tap on the button that brought it mustn't take it away unread.
  const settled = useLong(true, 400);
  return (
    <PopupLayer label={name} onBack={dismiss} onBeside={() => settled && dismiss()}>
      <View style={styles.alert} role="alertdialog" aria-label={name}>
        <ScrollView style={styles.words}>
          {alert.title !== '' && <Text style={styles.title}>{alert.title}</Text>}
          {alert.text !== '' && <Text style={styles.text}>{alert.text}</Text>}
        </ScrollView>
        <View style={styles.buttons}>
          {alert.buttons.map((button) => (
            <Pressable
              key={button.text}
              role="button"
              style={({ pressed }) => [
                styles.button,
                pressed && styles.pressed,
                button.colour && { backgroundColor: button.colour },
              ]}
              onPress={() => {
                // Closed before the handler runs, so a handler that throws or opens another alert
                // doesn't leave this one standing.
                close();
                button.onPress?.();
              }}
            >
              <Text style={[styles.label, button.colour && { color: textOn(button.colour) }]}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </PopupLayer>
  );
}

function MessageBanner({ title, body }: { title: string; body: string }) {
  const { top } = useSafeAreaInsets();
  // Runs once per mounted banner; a press that closes it early also clears the timer, which could
  // otherwise close a later message.
  useEffect(() => {
    const timer = setTimeout(shownMessages.close, 6000);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Pressable style={[styles.banner, { top: top + 8 }]} role="status" onPress={shownMessages.close}>
      <Text style={styles.bannerTitle}>{title}</Text>
      <Text style={styles.text}>{body}</Text>
    </Pressable>
  );
}

const TOAST_COLORS = { plain: '#323232', success: theme.success, danger: theme.danger };

function ToastView({ notice }: { notice: Toast }) {
  const { text, kind = 'plain', at = 'foot', button } = notice;
  const { top, bottom } = useSafeAreaInsets();
  // Clear of the notch and the home bar: with a bottom inset of 34, a toast at the foot stands 34
  // + 16 = 50 above the edge.
  const place = { top: { top: top + BAR_HEIGHT + 8 }, middle: { top: '45%' }, foot: { bottom: bottom + 16 } } as const;
  // A new toast reuses this view, so the timer hangs on the notice object. `showToast` copies what
  // it gets, so even the same object shown twice counts as new and starts its full time again,
  // while the old timer is cleared.
  useEffect(() => {
    const timer = setTimeout(() => toast.set(null), notice.duration ?? 2000);
    return () => clearTimeout(timer);
  }, [notice]);
  return (
    <View style={[styles.toast, place[at], { backgroundColor: TOAST_COLORS[kind] }]} role="status">
      <View style={styles.toastWords}>
        <Text style={styles.toastText}>{text}</Text>
      </View>
      {button && (
        <Pressable role="button" onPress={() => toast.set(null)} hitSlop={10}>
          <Text style={styles.toastButton}>{button}</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The words of an alert shrink and scroll within the card's height, which keeps the buttons in
 * sight under a long text.
 */
const styles = StyleSheet.create({
  alert: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    backgroundColor: 'white',
    borderRadius: 14,
    padding: 20,
  },
  words: { flexGrow: 0, flexShrink: 1 },
  title: { fontSize: 18, fontWeight: '700', color: theme.text, marginBottom: 8 },
  text: { fontSize: 15, lineHeight: 21, color: theme.text },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 16, gap: 4 },
  button: {
    minWidth: 64,
    minHeight: 40,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
  },
  pressed: { backgroundColor: theme.page },
  label: { color: theme.main, fontSize: 15, fontWeight: '700' },
  banner: {
    position: 'absolute',
    left: 12,
    right: 12,
    maxWidth: 480,
    marginHorizontal: 'auto',
    padding: 14,
    gap: 4,
    borderRadius: 14,
    backgroundColor: 'white',
    boxShadow: '0 4px 16px rgba(0,0,0,0.25)',
  },
  bannerTitle: { color: theme.main, fontWeight: '700', fontSize: 14 },
  toast: {
    position: 'absolute',
    left: 16,
    right: 16,
    maxWidth: 480,
    marginHorizontal: 'auto',
    borderRadius: 10,
    paddingHorizontal: 16,
    paddingVertical: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    // What lies under it can be pressed all the same, as the tabs of a form that has just been sent.
    pointerEvents: 'box-none',
  },
  toastWords: { flex: 1, pointerEvents: 'none' },
  toastText: { color: 'white', fontSize: 15 },
  toastButton: { color: 'white', fontWeight: '700', fontSize: 15 },
});
