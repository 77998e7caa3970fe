/*
 * Offers the way to a new password and a folding chooser of languages. SettingsScreen supplies the
 * languages and the storing of the choice, while SettingsForm does the drawing and the change
 * itself. A choice loads the language first, then resets to the main scene, then hands the code to
 * onChange to be kept.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { readLogin } from '@/core/login';
import { useBusy } from '@/core/saving';
import { scenes, useScene } from '@/core/scenes';
import { send } from '@/core/server';
import { languages, setLanguage, t } from '@/i18n';
import { deviceKeys } from '@/platform/deviceKeys';
import { Dropdown } from '@/ui/form/Dropdown';
import { MenuRow } from '@/ui/MenuRow';
import { loader } from '@/ui/status';
import { useTabsLock } from '@/ui/Tabs';
import { theme } from '@/ui/theme';

/** Asks the server for the names of the languages that the institute offers. The chooser offers all that the client has. */
async function getLanguages() {
  // Without a login, an institute or its codes the chain gives undefined and no request is sent. A
  // value of 'en,fr' is sent as ['en', 'fr'].
  const codes = (await readLogin())?.data.instituteRef?.language_code?.split(',');
  if (codes) await send({ path: 'api/languages/getLanguagesName', json: codes });
}

export default function SettingsScreen() {
  useEffect(() => {
    void deviceKeys.remove('language');
    void getLanguages();
  }, []);
  return <SettingsForm languages={languages} onChange={(code) => deviceKeys.write('language', code)} />;
}

interface Props {
  languages: { code: string; label: string }[];
  /**
   * Called only after the language has loaded, so a failed change is never stored.
   */
  onChange?: (code: string) => Promise<void>;
}

/** The way to a new password, and the languages to choose from. */
export function SettingsForm({ languages, onChange }: Props) {
  const scene = useScene();
  const [open, setOpen] = useState(false);
  // Measured from the chooser, which is positioned absolutely and so keeps its full height even
  // while the area around it is folded to 0.
  const [height, setHeight] = useState(0);
  // While a change runs, changing locks the tabs and shows the loader.
  const [changing, run] = useBusy();
  useTabsLock(changing);
  // Made in the initialiser so that one value lives as long as the form; a new one on each render
  // would lose the animation's place.
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    // The native driver can't animate height, a layout property, so this runs in JavaScript. A new
    // measurement while open moves the area on to the new height.
    Animated.timing(shown, { toValue: open ? height : 0, duration: 250, easing, useNativeDriver: false }).start();
  }, [open, height, shown]);

  /** Every text of the client changes at once, so everything is drawn anew from the dashboard on. */
  const change = async (code: string) => {
    const loaded = await setLanguage(code);
    // Checked before both outcomes, since loading takes time: neither the alert nor the reset may
    // reach a user who has left.
    if (!scene.isOpen()) return; // signed out meanwhile
    if (!loaded) return ErrorAlert(t('NETWORKSLOW_TEXT'));
    // Comes before the storing, so the redrawn client doesn't wait for the write.
    scenes.reset('main');
    await onChange?.(code);
  };

  return (
    <View style={styles.page}>
      <MenuRow text={t('CHANGE_PASSWORD')} onPress={() => scenes.open('forgotpassword')} />
      <MenuRow
        text={t('SELECT_LANGUAGE')}
        icon={open ? 'chevron-down' : 'chevron-right'}
        onPress={() => setOpen(!open)}
      />
      <Animated.View style={[styles.area, { height: shown }]} aria-hidden={!open}>
        <View style={styles.chooser} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <Dropdown
            options={languages}
            defaultValue={t('SELECT_LANGUAGE')}
            label={({ label }) => label}
            rowsShown={8}
            onClear={() => {}}
            onSelect={(_, { code }) => run(() => change(code))}
          />
        </View>
      </Animated.View>
      {loader(changing)}
    </View>
  );
}

/**
 * The area hides what overflows, which is what makes the chooser appear to unfold as the height
 * grows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 12 },
  area: { overflow: 'hidden' },
  chooser: {
    position: 'absolute',
    left: 0,
    right: 0,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
});
