import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { tellWords } from '@/core/pickList';
import { save } from '@/core/saving';
import { useAttachments } from '@/core/useAttachments';
import { t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import { PostForm } from '../items/PostForm';
import { type TeacherFormProps, taughtChoices, teacherForm, useNotificationText } from '../items/teacherForm';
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
    stream: tellWords('No Streams found'),
    shift: tellWords(),
    class: tellWords('No classes found', 'No Classes Found'),
    section: tellWords('No Sections Found'),
    subject: tellWords('No Subject Found'),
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
  choices: taughtChoices({
    stream: tellWords('No Departments Found', null),
    shift: tellWords(),
    section: tellWords(),
  }),
} as const;

/** A teacher posts homework or classwork to one class and subject. */
function WorkUploadForm({ form, ...props }: TeacherFormProps & { form: typeof homework | typeof classwork }) {
  const { work, path, pair, photos, notification, ...looks } = form;
  const { EmployeeId, Institute_ID, academic_year_id } = props;
  const files = useAttachments(photos);
  const notificationOf = useNotificationText(work.template, props);
  const { onSent, ...shared } = teacherForm(props);
  return (
    <PostForm
      {...shared}
      {...looks}
      firstDate={work.dated ? '' : undefined}
      attached={files.count > 0}
      attachments={<Attachments files={files} Note={t('ATTACHMENT_NOTE')} />}
      send={(draft) =>
        save({
          path,
          pair,
          plain: true,
          parts: {
            employee_id: EmployeeId,
            institute_id: Institute_ID,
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

export const HomeworkUploadScreen = (props: TeacherFormProps) => <WorkUploadForm form={homework} {...props} />;
export const ClassworkUploadScreen = (props: TeacherFormProps) => <WorkUploadForm form={classwork} {...props} />;
