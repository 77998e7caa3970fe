import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { useNotificationText } from '@/core/notificationText';
import { tells } from '@/core/pickList';
import { save } from '@/core/saving';
import { byStatus } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import { PostForm } from '../items/PostForm';
import { taughtSubjects } from '../items/subjects';
import { taughtChoices, useTeacherForm } from '../items/teacherForm';
import { CLASSWORK, HOMEWORK } from './works';

const homework = {
  work: HOMEWORK,
  path: 'api/homework/TeacherUploadHomework',
  /** Whether the server asks for the access-token pair here. */
  pair: false,
  notification: 'Notification_Homework',
  photos: { quality: 0.5, crop: true },
  title: 'HOMEWORK_TITLE_TEXT',
  sending: 'PLEASEWAIT_LOADER_HOMEWORK',
  untitled: () => 'Insert Homework Title',
  alert: ErrorAlert,
  choices: taughtChoices({
    stream: { empty: 'No Streams found' },
    class: { empty: 'No classes found' },
    section: { empty: 'No Sections Found' },
    subject: { empty: 'No Subject Found' },
  }),
} as const;

const classwork = {
  work: CLASSWORK,
  path: 'api/classwork/TeacherUploadClasswork',
  pair: true,
  notification: 'Notification_Classwork',
  photos: { quality: 0.8, crop: false },
  title: 'CLASSWORK_TITLE_TEXT',
  sending: 'PLEASE_WAIT_LOADER_CLASSWORK',
  untitled: () => t('INSERT_CLASSWORK'),
  alert: showOkAlert,
  choices: {
    ...taughtChoices({ stream: { empty: 'No Departments Found' } }),
    subject: { path: taughtSubjects.path, json: taughtSubjects.form, accepts: byStatus, tell: tells.all },
  },
} as const;

/** A teacher posts homework or classwork to one class and subject. */
function WorkUploadForm({ form }: { form: typeof homework | typeof classwork }) {
  const { work, path, pair, photos, notification, ...looks } = form;
  const { employee_id, institute_id, academic_year_id } = useWhose();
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
      send={(draft) =>
        save({
          path,
          pair,
          plain: true,
          parts: {
            employee_id,
            institute_id,
            title: draft.title,
            department_id: draft.ids.stream_id,
            shift_id: draft.ids.shift_id,
            class_id: draft.ids.class_id,
            semester_id: draft.ids.semester_id,
            section_id: draft.ids.section_id,
            subject_id: draft.ids.subject_id,
            academic_year_id,
            uploadpath: work.folder,
            description: draft.description,
            [notification]: notificationOf(draft),
            submission_date: work.dated ? draft.date : undefined,
            attachments: files.parts(),
          },
        })
      }
      onSent={() => {
        ErrorAlert(t(work.done));
        onSent();
      }}
    />
  );
}

export const HomeworkUploadScreen = () => <WorkUploadForm form={homework} />;
export const ClassworkUploadScreen = () => <WorkUploadForm form={classwork} />;
