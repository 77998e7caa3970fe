/*
 * Builds the administrator's form for whatever kind of work it is given: the path, the folder, the
 * notification field and the closing message come from the Work object. PostForm gathers the draft
 * and calls send, which joins it with the files and the sender in one request. Dated work also
 * starts with today's date and sends the draft's date as submission_date.
 */
import { ErrorAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import type { ChoiceLists } from '@/core/choices';
import { useAttachments } from '@/core/useAttachments';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import { adminForm, adminNotification, audienceParts, post, senderParts } from './adminForm';
import { PostForm } from './PostForm';
import type { Work } from './work';

interface Props {
  work: Work;
  choices?: ChoiceLists;
  /** What follows once it has been posted. */
  onSent?: () => void;
}

/** An administrator posts work on behalf of a teacher. */
export function AdminWorkForm({ work, choices = adminForm.choices, onSent }: Props) {
  const whose = useWhose();
  const today = useToday();
  const files = useAttachments();
  return (
    <PostForm
      {...adminForm}
      choices={choices}
      title={work.dated ? 'LISTITEM_TITLE_TEXT' : 'CLASSWORK_TITLE_TEXT'}
      firstDate={work.dated ? today : undefined}
      attached={files.count > 0}
      preparing={files.preparing}
      attachments={<Attachments files={files} />}
      send={(draft) => {
        // A semester that wasn't chosen travels as empty text. Dated work puts it before
        // attachments_old and other work after it, and the spread keeps that order.
        const semester_id = draft.ids.semester_id ?? '';
        const attachments_old = null;
        return post({
          path: `${work.path}/add`,
          parts: {
            uploadpath: work.folder,
            fileCount: files.count,
            title: draft.title,
            description: draft.description,
            department_id: draft.ids.stream_id,
            ...audienceParts(draft),
            ...(work.dated
              ? { semester_id, attachments_old, submission_date: draft.date }
              : { attachments_old, semester_id }),
            ...senderParts(whose),
            [work.notification]: adminNotification(work.name, draft, work.dated ? 12 : 8),
            attachments: files.parts(ownName),
          },
        });
      }}
      onSent={() => {
        // The files live in this component and not in PostForm, so without this they would still
        // be attached to the next post.
        files.clear();
        ErrorAlert(t(work.done));
        onSent?.();
      }}
    />
  );
}
