import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { type ChoiceLists, pickLists, useChoices } from '@/core/choices';
import type { Id } from '@/core/login';
import { fillMarks, notificationTemplate } from '@/core/notificationText';
import { tellWords } from '@/core/pickList';
import { firstFailing, save, useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { byStatus } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { type TextKey, t } from '@/i18n';
import { Attachments } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { CLASSWORK, HOMEWORK, type Work } from './works';

interface Form {
  work: Work;
  path: string;
  /** Whether the server asks for the access-token pair here. */
  pair: boolean;
  template: string;
  notification: string;
  photos: { quality: number; crop: boolean };
  title: TextKey;
  sending: TextKey;
  done: TextKey;
  untitled: () => string;
  alert: (text: string) => void;
  choices: ChoiceLists;
}

/** The chain of choices to one of the teacher's own subjects; `say` gives the words for each list that brings nothing. */
const chain = (
  say: Record<'stream' | 'shift' | 'class' | 'section' | 'subject', ReturnType<typeof tellWords>>,
): ChoiceLists => ({
  stream: { ...pickLists.streams, accepts: byStatus, tell: say.stream },
  shift: { ...pickLists.shifts, accepts: byStatus, tell: say.shift },
  class: { ...pickLists.classes, form: ['stream_id', 'shift_id', 'institute_id'], accepts: byStatus, tell: say.class },
  section: { ...pickLists.batches, accepts: byStatus, tell: say.section },
  subject: { ...pickLists.taughtSubjects, accepts: byStatus, tell: say.subject },
});

const homework: Form = {
  work: HOMEWORK,
  path: 'api/homework/TeacherUploadHomework',
  pair: false,
  template: 'HOMEWORK',
  notification: 'Notification_Homework',
  photos: { quality: 0.5, crop: true },
  title: 'HOMEWORK_TITLE_TEXT',
  sending: 'PLEASEWAIT_LOADER_HOMEWORK',
  done: 'HOMEWORK_UPLOADED',
  untitled: () => 'Insert Homework Title',
  alert: ErrorAlert,
  choices: chain({
    stream: tellWords('No Streams found'),
    shift: tellWords(),
    class: tellWords('No classes found', 'No Classes Found'),
    section: tellWords('No Sections Found'),
    subject: tellWords('No Subject Found'),
  }),
};

const classwork: Form = {
  work: CLASSWORK,
  path: 'api/classwork/TeacherUploadClasswork',
  pair: true,
  template: 'CLASSWORK',
  notification: 'Notification_Classwork',
  photos: { quality: 0.8, crop: false },
  title: 'CLASSWORK_TITLE_TEXT',
  sending: 'PLEASE_WAIT_LOADER_CLASSWORK',
  done: 'CLASSWORK_UPLOADED',
  untitled: () => t('INSERT_CLASSWORK'),
  alert: showOkAlert,
  choices: chain({
    stream: tellWords('No Departments Found', null),
    shift: tellWords(),
    class: tellWords(null, null),
    section: tellWords(),
    subject: tellWords(null, null),
  }),
};

interface Props {
  academic_year_id?: Id;
  Language_CODE?: string;
  Institute_ID?: Id;
  EmployeeId?: Id;
  /** The teacher's name, which the class reads in its notification. */
  Name?: string;
}

/** A teacher posts homework or classwork to one class and subject. */
function WorkUploadForm({ form, ...props }: Props & { form: Form }) {
  const { academic_year_id, Language_CODE, Institute_ID, EmployeeId, Name } = props;
  const { work } = form;
  const place = { employee_id: EmployeeId, institute_id: Institute_ID, academic_year_id };
  const choices = useChoices(form.choices, place);
  const files = useAttachments(form.photos);
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const [date, setDate] = useState('');
  const [template, setTemplate] = useState('');
  const [sending, run] = useBusy();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the lists and the text are asked when the form opens
  useEffect(() => {
    void notificationTemplate(form.template, Institute_ID, Language_CODE).then(setTemplate);
    void choices.open();
  }, []);

  const { filter: ids, chosen } = choices;
  const submit = () => {
    const missing = firstFailing([
      [!chosen.stream, t('STREAMFIRST')],
      [!chosen.shift, t('SHIFTFIRST')],
      [!chosen.class, t('CLASSFIRST')],
      [ids.semesters && !chosen.semester, t('PICKER_SELECT_SEMESTER')],
      [!chosen.section, t('SECTIONFIRST')],
      [!chosen.subject, t('SUBJECTFIRST')],
      [work.dated && !date, t('ATTENDANCE_SELECTSUB_DATE_TEXT')],
      [!title, form.untitled()],
      [!description && !files.count, t('Insert_DESCRPTION')],
    ]);
    if (missing) form.alert(missing);
    else void run(upload);
  };

  const upload = async () => {
    const text = fillMarks(template, {
      '#####': Name,
      '@@@@@': title,
      '%%%%%': chosen.subject.SubjectRef.subject_name,
      '###': work.dated ? date : dayjs().format('YYYY-MM-DD'),
    });
    const saved = await save({
      path: form.path,
      pair: form.pair,
      plain: true,
      parts: {
        employee_id: EmployeeId,
        institute_id: Institute_ID,
        title,
        department_id: ids.stream_id,
        shift_id: ids.shift_id,
        class_id: ids.class_id,
        semester_id: ids.semester_id,
        section_id: ids.section_id,
        subject_id: ids.subject_id,
        academic_year_id,
        uploadpath: work.folder,
        description,
        [form.notification]: text,
        submission_date: work.dated ? date : undefined,
        attachments: files.parts(),
      },
    });
    if (!saved) return;
    ErrorAlert(t(form.done));
    scenes.rebuild();
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      busy={choices.loading !== null}
      sending={sending && t(form.sending)}
    >
      <CascadePickers choices={choices} />
      {work.dated && (
        <DatePickerControl date={date} placeholder={t('ATTENDANCE_SELECTSUB_DATE_TEXT')} onDateChange={setDate} />
      )}
      <FormTextInput value={title} onChangeText={setTitle} placeHolder={t(form.title)} />
      <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
      <Attachments files={files} Note={t('ATTACHMENT_NOTE')} />
    </FormPage>
  );
}

export const HomeworkUploadScreen = (props: Props) => <WorkUploadForm form={homework} {...props} />;
export const ClassworkUploadScreen = (props: Props) => <WorkUploadForm form={classwork} {...props} />;
