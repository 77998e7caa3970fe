/*
 * Lists a student's certificates through the shared list, and fetches the content of a single one
 * when the list asks for it.
 */
import { useScene } from '@/core/scenes';
import { send, withRows } from '@/core/server';
import { IssuedCertificates } from '@/exams/certificates/CertificateListScreen';
import type { IssuedCertificateRecord } from '@/exams/certificates/certificates';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { notice } from '../notices';
import { t } from '../texts';

/** The certificates of a student, each under the institute's logo as the login knows it. */
export function CertificateListScreenV1({ title = '', StudentID, schoolimage }: Partial<TileLaunchParams>) {
  const { isOnTop } = useScene();
  const ask = async ({ certificate_id }: IssuedCertificateRecord) => {
    const path = `api/customcertificate/viewcertificate/${certificate_id}`;
    const answer = await send({ path, accepts: withRows });
    const data = answer.outcome === 'accepted' && answer.reply.data;
    // The title and logo travel along, since the answer is shown with them.
    if (data) return { data, title, schoolimage };
    // Whoever has left the list meanwhile isn't bothered with its failure.
    if (!isOnTop()) return undefined;
    const { outcome } = answer;
    // An expired login gets no notice here.
    if (outcome === 'expired') return undefined;
    // What remains at the end is an accepted answer without data.
    const text = outcome === 'failed' ? answer.error : outcome === 'refused' ? answer.message : t('NO_DATA');
    notice(text, { kind: 'danger', duration: 3000 });
    return undefined;
  };
  return <IssuedCertificates path={`v1/generatecertificate/student/${StudentID}`} ask={ask} />;
}
