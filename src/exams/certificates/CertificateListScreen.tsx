/*
 * Lists a student's issued certificates and opens the one that is pressed. `IssuedCertificates`
 * does the listing and opening, and is told by its caller where the list lies and how a single
 * certificate is asked for. `CertificateListScreen` is such a caller: it loads the student's names
 * on the side and joins them with the server's certificate into the bag for `viewcerti`.
 */
import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import type { TileScenes } from '@/core/launchParams';
import { askPage, rowsAlone } from '@/core/pages';
import { lookUp, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { byStatus, bySuccess, send } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { FactCard } from '@/ui/Facts';
import { MainButton } from '@/ui/MainButton';
import { PagedRows } from '@/ui/PagedRows';
import { loader } from '@/ui/status';
import type { CertificateBag, CertificateDocumentRecord, IssuedCertificateRecord } from './certificates';

/** The student as the profile knows them, whose names stand on every certificate. */
function useStudent(id: unknown) {
  // Starts empty and stays so if the reply holds no student, so each name can be undefined.
  const [student, setStudent] = useState<{ first_name?: string; last_name?: string; father_name?: string }>({});
  // Asked again whenever `id` changes.
  useEffect(() => {
    void send({
      path: 'v1/users/getStudentProfile',
      base: 'API_BASE_LIVE_URL',
      form: { id },
      accepts: byStatus,
    }).then(({ reply }) => setStudent(reply?.data?.studentData ?? {}));
  }, [id]);
  return student;
}

interface ListProps {
  /** Where the certificates of one student are listed. */
  path: string;
  /** Asks for a certificate. Where it can't be had, a user who still waits has been told why. */
  ask: (row: IssuedCertificateRecord) => Promise<CertificateBag | undefined>;
}

/** The certificates that the school has issued to a student. */
export function IssuedCertificates({ path, ask }: ListProps) {
  const { open } = useScene();
  const [opening, run] = useBusy();
  const list = usePagedList(() => askPage<IssuedCertificateRecord>({ path, ...rowsAlone }), undefined);
  // Runs within `run`, so the loader covers the whole request. An undefined certificate opens
  // nothing, and nothing is said here, since `ask` has seen to that.
  const view = async (row: IssuedCertificateRecord) => {
    const certificate = await ask(row);
    if (certificate) open('viewcerti', certificate);
  };
  return (
    <>
      <PagedRows
        list={list}
        renderItem={(row) => (
          <FactCard
            lines={[
              ['CERITIFICATE_TYPE', row.CertificateRef?.certificate_name],
              ['CERITIFICATE_ISSUED_DATE', dateText(row.certificate_issue_date, 'DD MMM YYYY')],
            ]}
          >
            <MainButton text={t('VIEW_CERTIFICATE')} onPress={() => void run(() => view(row))} />
          </FactCard>
        )}
      />
      {loader(opening)}
    </>
  );
}

export function CertificateListScreen(launch: TileScenes['certificates']) {
  const { title, StudentID, userid, academic_year_id, Institute_ID, register_number } = launch;
  const student = useStudent(userid);
  const { isOnTop } = useScene();
  // Made anew with each drawing, so the names that go in are those known when the button is
  // pressed.
  const ask = async ({ certificate_id }: IssuedCertificateRecord) => {
    const json = { academic_year_id, certificate_id, institute_id: Institute_ID };
    const request = { path: 'api/customcertificate/viewcertificate', json, accepts: bySuccess };
    const reply = await lookUp(request, { title: 'Information', isWanted: isOnTop });
    // The user may have left while the answer was on its way; opening the certificate then would
    // put it over another screen.
    if (!reply || !isOnTop()) return undefined;
    const data: CertificateDocumentRecord | undefined = reply.data;
    // A reply that succeeds without data is told to the user; `void` turns the alert's result into
    // the undefined that `view` expects.
    if (!data) return void ErrorAlert(t('NO_DATA'));
    return {
      register_number,
      data,
      title,
      schoolimage: data.InstitutionDetailsRef?.logo,
      firstname: student.first_name,
      lastname: student.last_name,
      fathername: student.father_name,
      certificateType: data.certificate_subtype,
    };
  };
  // The list goes by `StudentID`, whereas the profile above is looked up by `userid`.
  return <IssuedCertificates path={`api/generatecertificate/student/${StudentID}`} ask={ask} />;
}
