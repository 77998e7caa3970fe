import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import type { Choice } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import { tellWords } from '@/core/pickList';
import { postRequest } from '@/core/requests';
import { save } from '@/core/saving';
import type { SceneParams } from '@/core/scenes';
import { useAttachments } from '@/core/useAttachments';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { Attachments } from '@/ui/form/Attachments';
import { useTitleBar } from '@/ui/TitleBar';
import { adminForm, adminNotification, audienceParts, openFreshList, senderParts } from '../items/adminForm';
import { PostForm } from '../items/PostForm';
import { type TeacherFormProps, taughtChoices, teacherForm, tellSlow, useNotificationText } from '../items/teacherForm';
import { UploadViewTabs } from '../items/UploadViewTabs';
import { SyllabusTeacherListScreen } from './SyllabusLists';

const choices = taughtChoices({
  stream: tellWords('No Departments Found', undefined),
  shift: tellWords(),
  class: tellWords(),
  section: tellSlow,
});

/** A teacher publishes what one class learns in one subject. */
export function SyllabusUploadScreen(props: TeacherFormProps) {
  const { EmployeeId, Institute_ID, academic_year_id } = props;
  const files = useAttachments({
    quality: 0.5,
    keeps: 'none',
    smallDocuments: true,
    onAdd: (source) => iOS && source === 'gallery' && showOkAlert(t('ONLY_ONE_SELECT')),
  });
  const notificationOf = useNotificationText('SYLLABUS', props);
  const { onSent, ...shared } = teacherForm(props);
  const unchosen = (choice: Choice) => (iOS || choice.name === 'stream' ? shared.unchosen(choice) : t(choice.prompt));
  return (
    <PostForm
      {...shared}
      choices={choices}
      title="SYLLABUS_TITLE_TEXT"
      sending="PLEASE_WAIT_LOADER_SYLLABUS"
      unchosen={unchosen}
      untitled={() => 'Insert Syllabus Title'}
      empty={() => 'Please Insert Discription or Attachments'}
      alert={showOkAlert}
      attached={files.count > 0}
      attachments={<Attachments files={files} Note={t('ATTACHMENT_NOTE')} />}
      send={(draft) =>
        save({
          path: 'api/syllabus/TeacherUploadSyllabus',
          parts: {
            employee_id: EmployeeId,
            institute_id: Institute_ID,
            title: draft.title,
            stream_id: draft.ids.stream_id,
            shift_id: draft.ids.shift_id,
            class_id: draft.ids.class_id,
            semester_id: draft.ids.semester_id,
            section_id: draft.ids.section_id,
            subject_id: draft.ids.subject_id,
            academic_year_id,
            uploadpath: 'syllabus_attachment',
            syllabus_instructions: draft.description,
            Notification: notificationOf(draft, { '######': draft.description }),
            upload_syllabus: files.parts(),
          },
        })
      }
      onSent={() => {
        ErrorAlert(t('SYLLABUS_UPLOADED'));
        onSent();
      }}
    />
  );
}

/** An administrator publishes a syllabus on behalf of a teacher. */
export function SyllabusAdminUploadScreen(launch: SceneParams['admSyllabusUpload']) {
  useTitleBar({ title: launch.title });
  const files = useAttachments({ keeps: 'none' });
  return (
    <PostForm
      {...adminForm(launch)}
      title="LISTITEM_TITLE_TEXT"
      titleFirst
      attached={files.count > 0}
      attachments={<Attachments files={files} />}
      send={async (draft) => {
        const saved = await postRequest('api/syllabus', undefined, {
          parts: {
            uploadpath: 'syllabus_attachment',
            title: draft.title,
            syllabus_instructions: draft.description,
            stream_id: draft.ids.stream_id,
            ...audienceParts(draft),
            attachments_old: null,
            semester_id: draft.ids.semester_id ?? '',
            ...senderParts(launch),
            Notification: adminNotification('Syllabus', draft),
            upload_syllabus: files.parts(ownName),
          },
        });
        return saved.success;
      }}
      onSent={() => {
        ErrorAlert(t('SYLLABUS_UPLOADED'));
        openFreshList('admSyllabus', 'SyllabusHeader', launch);
      }}
    />
  );
}

export const SyllabusTeacherTabsScreen = (launch: TileScenes['syllabus']) => (
  <UploadViewTabs
    launch={launch}
    keyword="SYLLABUS"
    upload={() => <SyllabusUploadScreen {...launch} EmployeeId={launch.Employee_ID} />}
    view={() => <SyllabusTeacherListScreen {...launch} />}
  />
);
