import dayjs from 'dayjs';
import { ErrorAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import type { ChoiceLists } from '@/core/choices';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import {
  adminForm,
  adminNotification,
  audienceParts,
  formChoicesOfTeacher,
  post,
  senderParts,
  teachers,
} from '../items/adminForm';
import { PostForm } from '../items/PostForm';
import { CLASSWORK, HOMEWORK, type Work } from './works';

const choices: Record<Work['name'], ChoiceLists> = {
  Homework: formChoicesOfTeacher,
  Classwork: { ...formChoicesOfTeacher, employee: { from: teachers, prompt: 'PICKER_SELECT_TEACHER' } },
};

/** An administrator posts homework or classwork on behalf of a teacher. */
function WorkAdminUploadForm({ work }: { work: Work }) {
  const whose = useWhose();
  const files = useAttachments();
  return (
    <PostForm
      {...adminForm}
      choices={choices[work.name]}
      title={work.dated ? 'LISTITEM_TITLE_TEXT' : 'CLASSWORK_TITLE_TEXT'}
      firstDate={work.dated ? dayjs().format('YYYY-MM-DD') : undefined}
      attached={files.count > 0}
      preparing={files.preparing}
      attachments={<Attachments files={files} />}
      send={(draft) => {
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
            [`Notification_${work.name}`]: adminNotification(work.name, draft, work.dated ? 12 : 8),
            attachments: files.parts(ownName),
          },
        });
      }}
      onSent={() => {
        files.clear();
        ErrorAlert(t(work.done));
      }}
    />
  );
}

export const HomeworkAdminUploadScreen = () => <WorkAdminUploadForm work={HOMEWORK} />;
export const ClassworkAdminUploadScreen = () => <WorkAdminUploadForm work={CLASSWORK} />;
