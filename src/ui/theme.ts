import { APP_LOGO, COLORS } from '@/core/AppConstants';
import type { IconName } from './Icon';

/** The looks of a build. Screens take every colour that means something from here. */
export const theme = {
  logo: APP_LOGO,
  main: COLORS.App_Theme_Color,
  accent: '#F1C40F',
  page: '#F4F6F9',
  card: '#FFFFFF',
  line: '#DDE2E8',
  text: '#111111',
  faint: '#66707A',
  danger: '#C62828',
  success: '#2E7D32',
  /** On the buttons that save a picture or a document to the device. */
  saveIcon: 'paperclip' as IconName,
};

/** Another client on the same kit binds its own looks, before its first screen loads. */
export const bindTheme = (looks: Partial<typeof theme>) => void Object.assign(theme, looks);
