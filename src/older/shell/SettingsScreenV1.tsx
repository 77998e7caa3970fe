/*
 * Gives the shared settings form its languages; their names are looked up at each drawing, not
 * once at loading.
 */
import { SettingsForm } from '@/shell/settings/SettingsScreen';
import { type OlderTextKey, t } from '../texts';

/**
 * The form gets the languages in this order, and the code as it stands here.
 */
const LANGUAGES: [code: string, name: OlderTextKey][] = [
  ['en', 'English_TEXT'],
  ['hi', 'Hindi_TEXT'],
  ['gu', 'Gujarati_TEXT'],
  ['ko', 'Korean_TEXT'],
  ['kn', 'Kannada_TEXT'],
  ['bn', 'BANGLA_TEXT'],
  ['vi', 'VIETNAME_TEXT'],
  ['ml', 'MALYALAM_TEXT'],
  ['mr', 'MARATHI_TEXT'],
  ['ta', 'TAMIL_TEXT'],
  ['da', 'DANISH_TEXT'],
];

/** A language that is chosen holds until the client ends. */
export const SettingsScreenV1 = () => (
  <SettingsForm languages={LANGUAGES.map(([code, name]) => ({ code, label: t(name) }))} />
);
