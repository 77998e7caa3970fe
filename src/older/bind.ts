import { bindSemesters } from '@/core/semesters';
import { bindServer } from '@/core/server';
import { bindTexts } from '@/i18n';
import { olderEn } from '@/i18n/older/en';
import { olderWritten } from '@/i18n/older/written';
import { bindTheme } from '@/ui/theme';

/** What sets this client apart on the shared pieces. It comes before any screen: their styles take the colours as they load. */
bindTheme({ main: 'rgb(22,47,87)', saveIcon: 'download' });
bindServer({ base: 'API_BASE_LIVE_URL', pair: false, plain: true });
bindSemesters(false);

bindTexts({ reference: olderEn, tables: olderWritten });
