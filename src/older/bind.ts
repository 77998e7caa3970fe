import { bindServer } from '@/core/server';
import { bindTexts } from '@/i18n';
import { olderEn } from '@/i18n/tables/olderEn';
import { written } from '@/i18n/written';
import { bindTheme } from '@/ui/theme';

/** What sets this client apart on the shared pieces. It comes before any screen: their styles take the colours as they load. */
bindTheme({ main: 'rgb(22,47,87)' });
bindServer({ base: 'API_BASE_LIVE_URL', pair: false, plain: true });

const { hi, gu, kn, bn, ml, mr, ta } = written;
bindTexts({ reference: olderEn, tables: { hi, gu, kn, bn, ml, mr, ta } as typeof written });
