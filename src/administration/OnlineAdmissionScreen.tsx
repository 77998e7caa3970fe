import type { Id } from '@/core/login';
import { addresses } from '@/core/settings';
import { t } from '@/i18n';
import { WebPage } from '@/platform/WebPage';

/** The school's own form for those who want to join it. */
export const OnlineAdmissionScreen = ({
  Institute_ID,
  academic_year_id,
}: {
  Institute_ID?: Id;
  academic_year_id?: Id;
}) => (
  <WebPage
    title={t('Online_ADMISSION')}
    address={`${addresses.TALVORE_API_LOCAL}admin/onlineadmission/${Institute_ID}/${academic_year_id}/new`}
    scripts
  />
);
