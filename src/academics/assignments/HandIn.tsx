/*
 * Puts a student's own submissions for one assignment and the form for a new one on a single page.
 * useSubmissions brings the rows, the last of which gives the mark and the files shown, while
 * useAttachments holds what is about to be sent. The button starts handIn only when at least one
 * file is attached. An accepted hand-in ends in a rebuild of the scene.
 */
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { fileKind } from '@/core/files';
import { studentQuery } from '@/core/pages';
import { save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { bySuccess } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { goingOn, t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import { FormPage } from '@/ui/form/FormPage';
import { Retry } from '@/ui/PagedRows';
import { filesAt } from '../posts/items';
import { AssignmentCards, Card, FilesCard } from './AssignmentCards';
import type { AssignmentDetailParams } from './assignments';
import { useSubmissions } from './submissions';

/** An assignment as its students have it: what they have handed in, the mark for it, and a place for more. */
export function HandIn(assignment: AssignmentDetailParams) {
  const { rebuild } = useScene();
  const { list, rows } = useSubmissions(assignment, 'api/assignment/fetchAllWithfilter', studentQuery(useWhose()));
  // The last row that belongs to this assignment. With no rows it is undefined, so the mark and
  // the files are read with a question mark.
  const own = rows.at(-1);
  const files = useAttachments({ keeps: 'kind', severalDocuments: true });
  const [busy, run] = useBusy();

  const handIn = async () => {
    const { academic_year_id, institute_id, username, student_firstname, student_lastname } = assignment;
    const { userid: user_id, student_id, pageid, assignment_id } = assignment;
    // The answer has three outcomes here: undefined means unknown, another falsy value ends the
    // work, a truthy one counts as handed in. Documents keep their own names; a file from any
    // other source is sent as "IMG." and its kind.
    const accepted = await save({
      path: 'api/assignment/sendAssignmentToTeacher',
      accepts: bySuccess,
      parts: {
        academic_year_id,
        institute_id,
        username,
        student_firstname,
        student_lastname,
        user_id,
        student_id,
        pageid,
        submission_date: new Date().toString(),
        uploadpath: 'assignment_attachment',
        assignment_id,
        attachments_old: null,
        attachments: files.parts(({ name }, source) => (source === 'documents' ? name : `IMG.${fileKind(name)}`)),
      },
    });
    // Nobody knows whether it arrived: whoever looks finds it on this very screen.
    if (accepted === undefined) void list.start();
    // The unknown outcome ends here as well, after the list has been started again, so no success
    // is announced for it.
    if (!accepted) return;
    ErrorAlert(t('ASSIGNMENT_UPLOADED'));
    rebuild();
  };
  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={() => (files.count ? void run(handIn) : showOkAlert('Please Select Any Attachments...'))}
      busy={list.asking > 0}
      saving={busy}
      preparing={files.preparing}
    >
      <AssignmentCards assignment={assignment} obtained={own?.marks_obtain} />
      <FilesCard
        title={`${t('Attachements')} ${t('Uploaded_BY')} ${t('Student')}`}
        files={filesAt(assignment.attachmentURL, own?.attachments)}
      />
      {list.failed && <Retry list={list} />}
      <Card title={`${goingOn(t('TAB_UPLOAD_TEXT'))} ${t('AssignmentHeader')} :`}>
        <Attachments files={files} Note={t('ATTACHMENT_NOTE')} />
      </Card>
    </FormPage>
  );
}
