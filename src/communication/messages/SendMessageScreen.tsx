/*
 * Lets somebody write a subject and a message, add files and send them to recipients already
 * chosen elsewhere. SendMessageScreen binds the recipients into a request builder and hands it to
 * MessageForm, which holds the typed text and knows nothing of the server's paths. On submit the
 * form checks both texts, has the request built, adds the files and passes it to sendMail. The
 * form is emptied only after sendMail has answered with success.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { fullName } from '@/core/login';
import { firstFailing, useBusy } from '@/core/saving';
import type { Request } from '@/core/server';
import { type AttachmentsOfForm, useAttachments } from '@/core/useAttachments';
import { type TextKey, t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { Attachments } from '@/ui/form/Attachments';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { theme } from '@/ui/theme';
import type { ComposeRecipientParams, RecipientParams } from './recipientParams';
import { sendMail } from './sendMail';

/**
 * Keyed by `toUsertypeGroup`. It holds text keys rather than words, since `t` is called when names
 * are drawn. A group without an entry can still be written to; the form then shows no line of
 * recipients.
 */
const GROUPS: Record<string, TextKey> = {
  employee: 'ALL_EMPLOYEES_TEXT',
  student: 'ALL_STUDENTS_TEXT',
  teaching_staff: 'TEACHING_STAFF_TEXT',
  nonteaching_staff: 'NON_TEACHING_STAFF_TEXT',
};

/** What a message says to whom, as the server takes it from one person, from chosen ones and from a whole group. */
function requestOf(to: ComposeRecipientParams, subject: string, message: string): Request {
  const { FromID: from_id, ToID, instituteID: institute_id, academic_year_id, RoleValue } = to;
  const sending = { schedule_date: to.ScheduledDate, messaging_type: to.message_type };
  const uploadpath = 'mailbox_attachment';
  // One person means no group and no list. With ToID 7 and RoleValue "faculty", `user_type` is
  // "faculty" and `from_type` is "ADMIN"; with "parent" or "non_teaching" both stay undefined.
  if (!to.toUsertypeGroup && !Array.isArray(ToID))
    return {
      path: 'api/mailbox/sendMessage',
      parts: {
        from_id,
        to_id: ToID,
        subject,
        sending_type: 'message',
        user_type: RoleValue === 'student' || RoleValue === 'faculty' ? RoleValue : undefined,
        from_type: RoleValue === 'faculty' ? 'ADMIN' : undefined,
        ...sending,
        message,
        institute_id,
        uploadpath,
        academic_year_id,
      },
    };
  const path = 'api/mailbox/sendGroupMessage';
  // The ids travel as one JSON text, so [3, 5] becomes "[3,5]". For a whole group this value isn't
  // used.
  const people = JSON.stringify(ToID);
  if (RoleValue === 'select_students')
    return {
      path,
      parts: {
        institute_id,
        user_type: RoleValue,
        from_id,
        sending_type: 'message',
        student_id: people,
        subject,
        class_id: to.class_ids,
        section_id: to.section_ids,
        ...sending,
        message,
        academic_year_id,
        uploadpath,
      },
    };
  // What is left is either chosen employees, named by their ids, or a whole group, named by
  // `user_type` alone.
  const chosen = RoleValue === 'select_employees';
  return {
    path,
    parts: {
      institute_id,
      user_type: chosen ? RoleValue : to.toUsertypeGroup,
      from_id,
      employee_id: chosen ? people : undefined,
      subject,
      message,
      sending_type: 'message',
      ...sending,
      academic_year_id,
      uploadpath,
    },
  };
}

/** Who gets it, as far as there are words for them. */
function namesOf({ toUsertypeGroup, toUsertypeGroupnames, ToID, ...person }: RecipientParams) {
  // The group comes first because it carries no names of its own. "student" gives the words for
  // all students; an unlisted group gives undefined.
  if (toUsertypeGroup) return GROUPS[toUsertypeGroup] && t(GROUPS[toUsertypeGroup]);
  // recipientParams joins the names with bare commas, so "Ann,Ben" is shown as "Ann, Ben".
  if (Array.isArray(ToID)) return toUsertypeGroupnames?.replaceAll(',', ', ');
  // Without the trim, blank names could count as a name and hide the email address.
  return fullName(person.firstname, person.lastname).trim() || person.EmailId;
}

/** Writes a message to those who were chosen. */
export function SendMessageScreen(to: ComposeRecipientParams) {
  const files = useAttachments({ quality: 0.5, crop: true });
  return (
    <MessageForm to={to} files={files} note={t('ATTACHMENT_NOTE')} requestOf={(...text) => requestOf(to, ...text)} />
  );
}

interface Props {
  to: RecipientParams;
  files: AttachmentsOfForm;
  /** What is to be known of the files. */
  note?: string;
  /**
   * Called at submit with the texts as they are then. What it returns lacks the files, which
   * `submit` adds under `attachment`.
   */
  requestOf: (subject: string, message: string) => Request;
}

export function MessageForm({ to, files, note, requestOf }: Props) {
  const [subject, setSubject] = useState('');
  const [message, setMessage] = useState('');
  const [busy, run] = useBusy();
  const names = namesOf(to);

  const submit = () => {
    const missing = firstFailing([
      [!subject, 'Insert Subject'],
      [!message, 'Insert Message'],
    ]);
    if (missing) return showOkAlert(missing);
    void run(async () => {
      const { parts, ...request } = requestOf(subject, message);
      // A falsy answer ends here, so text and files stay in the form for another try.
      if (!(await sendMail({ ...request, parts: { ...parts, attachment: files.parts() } }))) return;
      setSubject('');
      setMessage('');
      files.clear();
      ErrorAlert(t('MESSAGE_SENT'));
    });
  };
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy} preparing={files.preparing}>
      {names && (
        <View style={styles.to}>
          <FactText label={t('TO_TEXT')} value={names} lines={4} />
        </View>
      )}
      <FormTextInput value={subject} onChangeText={setSubject} placeHolder={t('SUBJECT_TEXT')} />
      <TextInputArea value={message} onChangeText={setMessage} placeHolder={t('MESSAGE_TEXT')} />
      <Attachments files={files} Note={note} libraryFirst />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  to: { padding: 12, borderWidth: 1, borderColor: theme.line, borderRadius: 8, backgroundColor: theme.card },
});
