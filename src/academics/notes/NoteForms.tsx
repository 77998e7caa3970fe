/*
 * Posts study material, from a teacher for a class or from an administrator on behalf of a
 * teacher. Both screens fill a PostForm, which hands the finished draft to send, and both take
 * their photos or video link from usePhotosOrVideo, whose view goes into the form as its
 * attachments. The two requests go to different paths and name their fields differently, so a
 * change to one doesn't carry over to the other. Once a post is sent, the teacher's screen runs
 * the follow-up of the shared form, while the administrator's opens a list.
 */
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import { useNotificationText } from '@/core/notificationText';
import { save } from '@/core/saving';
import type { SceneParams } from '@/core/scenes';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { adminForm, adminNotification, audienceParts, post, senderParts, useFreshList } from '../posts/adminForm';
import { PostForm } from '../posts/PostForm';
import { slow, taughtChoices, useTeacherForm } from '../posts/teacherForm';
import { StudyMaterialTeacherListScreen } from './NoteLists';
import { keyword } from './notes';
import { usePhotosOrVideo } from './usePhotosOrVideo';

/**
 * Built once outside the component, so every render hands the form the same object.
 */
const choices = taughtChoices({
  stream: { empty: 'No Departments Found' },
  class: slow,
  section: slow,
});

/** A teacher posts study material to one class and subject. */
export function StudyMaterialUploadScreen() {
  const { employee_id, institute_id, academic_year_id, user_roles_id, user_id } = useWhose();
  // A link counts as attached by its id, which stays empty until the popup's Submit accepts the
  // address, so an address that is merely typed doesn't count.
  const { type, link, photos, preparing, parts, view } = usePhotosOrVideo(0.5);
  // The text is awaited while the parts are being put together, so the request starts only once it
  // is there, and a failure here means that nothing is sent. The attachments are collected after
  // that wait.
  const notificationOf = useNotificationText('NOTES');
  // onSent is taken out of the shared props because this screen passes one of its own, which shows
  // the message first and then calls this one. Left in the spread, it would be replaced and never
  // run.
  const { onSent, ...shared } = useTeacherForm();
  return (
    <PostForm
      {...shared}
      choices={choices}
      title="STUDY_MATERIAL_TITLE_TEXT"
      sending="PLEASE_WAIT_LOADER_STUDYMATERIAL"
      untitled={() => t('NOTESTITLE')}
      alert={showOkAlert}
      attached={photos > 0 || link.id !== ''}
      preparing={preparing}
      attachments={view}
      send={async (draft) =>
        save({
          path: 'api/notes/TeacherUploadStudyMaterial',
          parts: {
            employee_id,
            institute_id,
            title: draft.title,
            department_id: draft.ids.stream_id,
            semester_id: draft.ids.semester_id,
            class_id: draft.ids.class_id,
            fileCount: type === 'image' ? 1 : null,
            shift_id: draft.ids.shift_id,
            user_id,
            section_id: draft.ids.section_id,
            subject_id: draft.ids.subject_id,
            uploadpath: 'notes_attachment',
            academic_year_id,
            description: draft.description,
            attachments_old: null,
            user_roles_id,
            type,
            urlname: link.name,
            url: link.id,
            Notification_Notes: await notificationOf(draft),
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
  const { type, link, photos, preparing, parts, view } = usePhotosOrVideo(0.8);
  // Handed on whole to senderParts, where the teacher's form picks out the single ids itself.
  const whose = useWhose();
  // The form starts with this date, and the one in the draft travels as submission_date.
  const today = useToday();
  // A hook, so it has to be called on each render; the function it returns runs only after a post
  // has been sent.
  const openFreshList = useFreshList('admNotes', 'StudyMaterialHeader', launch);
  return (
    <PostForm
      {...adminForm}
      title="LISTITEM_TITLE_TEXT"
      firstDate={today}
      empty={() => t('Insert_DESCRPTION')}
      attached={photos > 0}
      preparing={preparing}
      attachments={view}
      send={(draft) =>
        post({
          path: 'api/notes/add',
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
            ...senderParts(whose),
            type,
            urlname: link.name,
            url: link.id,
            Notification_Notes: adminNotification('Notes', draft),
            attachments: parts(ownName),
          },
        })
      }
      onSent={() => {
        ErrorAlert(t('SM_UPLOAD'));
        openFreshList();
      }}
    />
  );
}

/**
 * Both tabs are given as functions, which leaves it to UploadViewTabs when each is rendered. The
 * title is needed by the list alone, which passes it on with an item that is opened.
 */
export const StudyMaterialTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword={keyword}
    upload={() => <StudyMaterialUploadScreen />}
    view={() => <StudyMaterialTeacherListScreen title={title} />}
  />
);
