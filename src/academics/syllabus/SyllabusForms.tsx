/*
 * Lets a teacher or an administrator publish a syllabus through the shared `PostForm`, and sets
 * the teacher's form beside the teacher's list in tabs. `PostForm` checks the entries, calls
 * `send` with the draft, and only on a truthy answer clears its fields and calls `onSent`. The
 * files are held by each screen here, so that clearing doesn't reach them.
 */
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { ownName } from '@/core/attachments';
import { useNotificationText } from '@/core/notificationText';
import { save } from '@/core/saving';
import type { SceneParams } from '@/core/scenes';
import { useAttachments } from '@/core/useAttachments';
import type { Choice } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { Attachments } from '@/ui/form/Attachments';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { adminForm, adminNotification, audienceParts, post, senderParts, useFreshList } from '../posts/adminForm';
import { PostForm } from '../posts/PostForm';
import { slow, taughtChoices, useTeacherForm } from '../posts/teacherForm';
import { SyllabusTeacherListScreen } from './SyllabusLists';

/**
 * Words given here are laid over `tells.all`; shift, class and subject keep it unchanged.
 */
const choices = taughtChoices({
  stream: { empty: 'No Departments Found' },
  section: slow,
});

/** A teacher publishes what one class learns in one subject. */
export function SyllabusUploadScreen() {
  const { employee_id, institute_id, academic_year_id } = useWhose();
  const files = useAttachments({
    quality: 0.5,
    keeps: 'none',
    smallDocuments: true,
    onAdd: (source) => iOS && source === 'gallery' && showOkAlert(t('ONLY_ONE_SELECT')),
  });
  // The text is awaited while the request is being put together, so `save` isn't called until it
  // is there.
  const notificationOf = useNotificationText('SYLLABUS');
  // `onSent` is taken out so that the form's own handler can call it after the alert. The props
  // written after the spread replace the shared `unchosen` and `empty`.
  const { onSent, ...shared } = useTeacherForm();
  // With no section chosen, iOS says `SECTIONFIRST` and other platforms the section's own prompt;
  // a missing stream says `STREAMFIRST` on both.
  const unchosen = (choice: Choice) => (iOS || choice.name === 'stream' ? shared.unchosen(choice) : t(choice.prompt));
  // Without `firstDate` the form shows no date picker and skips the date check.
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
      preparing={files.preparing}
      attachments={<Attachments files={files} Note={t('ATTACHMENT_NOTE')} />}
      send={async (draft) =>
        save({
          path: 'api/syllabus/TeacherUploadSyllabus',
          parts: {
            employee_id,
            institute_id,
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
            Notification: await notificationOf(draft, { '######': draft.description }),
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
  const files = useAttachments({ keeps: 'none' });
  const whose = useWhose();
  // `launch` goes back to the list with its title replaced by the translated `SyllabusHeader`.
  const openFreshList = useFreshList('admSyllabus', 'SyllabusHeader', launch);
  // The chosen teacher's `employee_id` comes from the draft through `audienceParts`, while
  // `senderParts` adds the administrator's own `user_id`. This request sets no `accepts`, so the
  // `bySuccess` that `post` puts in stays in force.
  return (
    <PostForm
      {...adminForm}
      title="LISTITEM_TITLE_TEXT"
      titleFirst
      attached={files.count > 0}
      preparing={files.preparing}
      attachments={<Attachments files={files} />}
      send={(draft) =>
        post({
          path: 'api/syllabus',
          parts: {
            uploadpath: 'syllabus_attachment',
            title: draft.title,
            syllabus_instructions: draft.description,
            stream_id: draft.ids.stream_id,
            ...audienceParts(draft),
            attachments_old: null,
            semester_id: draft.ids.semester_id ?? '',
            ...senderParts(whose),
            Notification: adminNotification('Syllabus', draft),
            upload_syllabus: files.parts(ownName),
          },
        })
      }
      onSent={() => {
        ErrorAlert(t('SYLLABUS_UPLOADED'));
        openFreshList();
      }}
    />
  );
}

/**
 * Both tabs are passed as functions, so neither element is created until `UploadViewTabs` calls
 * for it.
 */
export const SyllabusTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword="SYLLABUS"
    upload={() => <SyllabusUploadScreen />}
    view={() => <SyllabusTeacherListScreen title={title} />}
  />
);
