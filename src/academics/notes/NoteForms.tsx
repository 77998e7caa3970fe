import dayjs from 'dayjs';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import type { TileScenes } from '@/core/launchParams';
import { tellWords } from '@/core/pickList';
import { postRequest } from '@/core/requests';
import { save } from '@/core/saving';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { useTitleBar } from '@/ui/TitleBar';
import { adminForm, adminNotification, audienceParts, openFreshList, senderParts } from '../items/adminForm';
import { PostForm } from '../items/PostForm';
import { type TeacherFormProps, taughtChoices, teacherForm, tellSlow, useNotificationText } from '../items/teacherForm';
import { UploadViewTabs } from '../items/UploadViewTabs';
import { StudyMaterialTeacherListScreen } from './NoteLists';
import { keyword } from './notes';
import { usePhotosOrVideo } from './usePhotosOrVideo';

const choices = taughtChoices({
  stream: tellWords('No Departments Found', undefined),
  shift: tellWords(),
  class: tellSlow,
  section: tellSlow,
});

/** A teacher posts study material to one class and subject. */
export function StudyMaterialUploadScreen(props: TeacherFormProps) {
  const { EmployeeId, Institute_ID, academic_year_id, USER_ROLES_ID, userid } = props;
  const { type, link, photos, parts, view } = usePhotosOrVideo(0.5);
  const notificationOf = useNotificationText('NOTES', props);
  const { onSent, ...shared } = teacherForm(props);
  return (
    <PostForm
      {...shared}
      choices={choices}
      title="STUDY_MATERIAL_TITLE_TEXT"
      sending="PLEASE_WAIT_LOADER_STUDYMATERIAL"
      untitled={() => t('NOTESTITLE')}
      alert={showOkAlert}
      attached={photos > 0 || link.id !== ''}
      attachments={view}
      send={(draft) =>
        save({
          path: 'api/notes/TeacherUploadStudyMaterial',
          parts: {
            employee_id: EmployeeId,
            institute_id: Institute_ID,
            title: draft.title,
            department_id: draft.ids.stream_id,
            semester_id: draft.ids.semester_id,
            class_id: draft.ids.class_id,
            fileCount: type === 'image' ? 1 : null,
            shift_id: draft.ids.shift_id,
            user_id: userid,
            section_id: draft.ids.section_id,
            subject_id: draft.ids.subject_id,
            uploadpath: 'notes_attachment',
            academic_year_id,
            description: draft.description,
            attachments_old: null,
            user_roles_id: USER_ROLES_ID,
            type,
            urlname: link.name,
            url: link.id,
            Notification_Notes: notificationOf(draft),
            attachments: parts(),
          },
        })
      }
      onSent={() => {
        ErrorAlert(t('SM_UPLOAD'));
        onSent();
      }}
    />
  );
}

/** An administrator posts study material on behalf of a teacher. */
export function StudyMaterialAdminUploadScreen(launch: SceneParams['admNotesUpload']) {
  useTitleBar({ title: launch.title });
  const { type, link, photos, parts, view } = usePhotosOrVideo(0.8);
  return (
    <PostForm
      {...adminForm(launch)}
      title="LISTITEM_TITLE_TEXT"
      firstDate={dayjs().format('YYYY-MM-DD')}
      empty={() => t('Insert_DESCRPTION')}
      attached={photos > 0}
      attachments={view}
      send={async (draft) => {
        const saved = await postRequest('api/notes/add', undefined, {
          parts: {
            uploadpath: 'notes_attachment',
            fileCount: photos,
            title: draft.title,
            description: draft.description,
            department_id: draft.ids.stream_id,
            ...audienceParts(draft),
            attachments_old: null,
            semester_id: draft.ids.semester_id ?? '',
            submission_date: draft.date,
            ...senderParts(launch),
            type,
            urlname: link.name,
            url: link.id,
            Notification_Notes: adminNotification('Notes', draft),
            attachments: parts(ownName),
          },
        });
        return saved.success;
      }}
      onSent={() => {
        ErrorAlert(t('SM_UPLOAD'));
        openFreshList('admNotes', 'StudyMaterialHeader', launch);
      }}
    />
  );
}

export const StudyMaterialTeacherTabsScreen = (launch: TileScenes['studymaterial']) => (
  <UploadViewTabs
    launch={launch}
    keyword={keyword}
    upload={() => <StudyMaterialUploadScreen {...launch} EmployeeId={launch.Employee_ID} />}
    view={() => <StudyMaterialTeacherListScreen {...launch} />}
  />
);
