import { send, unlessRefused } from '@/core/server';
import { IssuedCertificates } from '@/exams/certificates/CertificateListScreen';
import type { IssuedCertificateRecord } from '@/exams/certificates/certificates';
import { showToast } from '@/ui/Notices';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { scenes } from '../scenes';
import { t } from '../texts';

/** The certificates of a student, each under the institute's logo as the login knows it. */
export function CertificateListScreenV1({ title = '', StudentID, schoolimage }: Partial<TileLaunchParams>) {
  const view = async ({ certificate_id }: IssuedCertificateRecord) => {
    const path = `api/customcertificate/viewcertificate/${certificate_id}`;
    const answer = await send({ path, accepts: (reply) => !!reply.data || unlessRefused(reply) });
    const say = (text: string) => showToast({ text, kind: 'danger', button: t('OK_TEXT'), duration: 3000 });
    if (answer.outcome === 'failed') return say(answer.error);
    if (answer.outcome === 'refused') return say(answer.message);
    const { data } = answer.reply;
    if (data) scenes.open('viewcerti', { data, title, schoolimage });
    else say(t('NO_DATA'));
  };
  return <IssuedCertificates path={`v1/generatecertificate/student/${StudentID}`} view={view} />;
}
