import { ErrorAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import { useNotificationText } from '@/core/notificationText';
import { save } from '@/core/saving';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import type { PhotoSettings } from '@/platform/pickers';
import { Attachments } from '@/ui/form/Attachments';
import { PostForm } from './PostForm';
import { type PostPart, useTeacherForm } from './teacherForm';
import type { Work } from './work';

/** The notification travels under the name that the kind of work has for it. */
export type WorkPart = PostPart | 'notification';

interface Props {
  work: Work;
  path: string;
  /** The parts of the request in their order; the files follow them. */
  parts: readonly WorkPart[];
  /** Whether the server asks for the access-token pair here. */
  pair?: boolean;
  photos?: PhotoSettings;
  choices: ChoiceLists;
  title: TextKey;
  sending: TextKey;
  untitled: () => string;
  alert: (text: string) => void;
}

/** A teacher posts work to one class and subject. */
export function TeacherWorkForm({ work, path, parts, pair, photos, ...looks }: Props) {
  const whose = useWhose();
  const files = useAttachments(photos);
  const notificationOf = useNotificationText(work.template);
  const { onSent, ...shared } = useTeacherForm();
  return (
    <PostForm
      {...shared}
      {...looks}
      firstDate={work.dated ? '' : undefined}
      attached={files.count > 0}
      preparing={files.preparing}
      attachments={<Attachments files={files} Note={t('ATTACHMENT_NOTE')} />}
      send={async (draft) => {
        const { ids, title, description, date } = draft;
        const known = {
          ...whose,
          ...ids,
          department_id: ids.stream_id,
          title,
          description,
          uploadpath: work.folder,
          notification: await notificationOf(draft),
          submission_date: work.dated ? date : undefined,
        };
        const named = Object.fromEntries(
          parts.map((part) => [part === 'notification' ? work.notification : part, known[part]]),
        );
        return save({ path, pair, plain: true, parts: { ...named, attachments: files.parts() } });
      }}
      onSent={() => {
        ErrorAlert(t(work.done));
        onSent();
      }}
    />
  );
}
