/*
 * A form for publishing a circular, shared by teachers and principals; a `Kind` holds what differs
 * between them: pickers, path, order of the parts, and what stays filled in. The circular's number
 * comes from the server when the form opens, again just before sending, and once more afterwards
 * for the next one. `submit` checks the input, gathers all known values under the server's names,
 * and lets `kind.parts` pick and order those that go out.
 */
import { useEffect, useState } from 'react';
import { audience, type CircularChoices, hasAudience, toStudents } from '@/academics/circulars/choices';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { allOwnStreams } from '@/core/choiceRequests';
import { tells } from '@/core/pickList';
import { firstFailing, save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { useAttachments } from '@/core/useAttachments';
import { type ChoiceFilter, useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { FactText } from '@/ui/Facts';
import { Attachments } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { EndpointPathTable as paths } from '../endpoints';
import { numberAfterLast } from '../numbers';
import { type OlderTextKey, t } from '../texts';
import { instituteChoices, ownChoices } from './choices';

/**
 * The union spells out names such as `circular_no` and `class_id`. `submit` looks each one up in
 * `known`, so a part added here needs a value there too.
 */
type Part =
  | `circular_${'no' | 'to' | 'subject' | 'reference_no' | 'contents' | 'date'}`
  | `${'institute' | 'employee' | 'users' | 'department' | 'class' | 'section' | 'academic_year'}_id`
  | 'uploadpath';

/** What tells the teacher's circulars from the principal's. */
interface Kind {
  choices: CircularChoices;
  path: string;
  /** The parts of the request in their order; the file follows them. */
  parts: Part[];
  /**
   * Turns the chosen section or sections into the form this server path is sent.
   */
  sections: (ids: ChoiceFilter) => unknown;
  /** The next circular is about the same matter, for the same people. */
  keeps?: boolean;
}

const audiences = audience({ employee: 'employee', student: 'student' });

/**
 * A teacher may pick several sections. Whether stream, class and section are shown at all hangs on
 * the audience chosen first.
 */
export const teacherCirculars: Kind = {
  choices: {
    audience: audiences,
    stream: { ...ownChoices.stream, shown: hasAudience },
    class: { ...ownChoices.class, shown: toStudents },
    section: { ...ownChoices.section, shown: toStudents, several: true },
  },
  path: paths.TeacherUploadCircular_api,
  parts: [
    ...(['circular_no', 'circular_to', 'circular_subject', 'circular_reference_no', 'circular_contents'] as const),
    ...(['circular_date', 'institute_id', 'employee_id', 'users_id', 'department_id', 'class_id'] as const),
    ...(['section_id', 'academic_year_id', 'uploadpath'] as const),
  ],
  // With several sections the filter holds an array, which the cast admits: `[3, 5]` goes out as
  // `3,5`. Without a choice the result is undefined, which `submit` turns into null.
  sections: ({ section_id }) => (section_id as unknown as unknown[] | undefined)?.join(','),
};

/**
 * A principal picks a single section, so its id goes out as it is. The section list is asked for
 * with the institute as well as the class, unlike the shared `instituteChoices`.
 */
export const principalCirculars: Kind = {
  choices: {
    audience: audiences,
    stream: { from: { ...allOwnStreams, tell: tells.all }, shown: hasAudience },
    class: { from: instituteChoices.class, shown: toStudents },
    section: {
      ...instituteChoices.section,
      from: { ...instituteChoices.section.from, form: ['institute_id', 'class_id'] },
      shown: toStudents,
    },
  },
  path: paths.PrincipalUploadCircular_api,
  parts: [
    ...(['circular_no', 'circular_to', 'employee_id', 'department_id', 'users_id', 'institute_id'] as const),
    ...(['circular_date', 'circular_subject', 'class_id', 'section_id', 'circular_reference_no'] as const),
    ...(['academic_year_id', 'uploadpath', 'circular_contents'] as const),
  ],
  sections: ({ section_id }) => section_id,
  keeps: true,
};

/**
 * Choices not named here, the audience among them, fall back to `STREAMFIRST` in `submit`.
 */
const UNCHOSEN: Record<string, OlderTextKey> = { class: 'CLASSFIRST', section: 'SECTIONFIRST' };

/** A numbered notice of the school: whom it is for, what it says, and at most one file. */
export function CircularFormV1({ kind }: { kind: Kind }) {
  const whose = useWhose();
  const choices = useChoices(kind.choices, whose);
  const files = useAttachments({ keeps: 'none', quality: 0.5 });
  // Null means that no number is known, and the header then shows a dash.
  const [number, setNumber] = useState<number | null>(null);
  // The date is optional: `submit` doesn't check it and sends an empty one as null.
  const [date, setDate] = useState('');
  const [title, setTitle] = useState('');
  const [reference, setReference] = useState('');
  const [contents, setContents] = useState('');
  const [busy, run] = useBusy();
  const { isOnTop } = useScene();

  // The number is returned as well as stored, because a state change shows only in the next render
  // and `submit` needs the value at once.
  const askNumber = async (isWanted?: () => boolean) => {
    const { institute_id } = whose;
    const next = await numberAfterLast('v1/circular/getCircularNumber', { institute_id }, 'circular_no', isWanted);
    setNumber(next);
    return next;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the form opens
  useEffect(() => void askNumber(isOnTop), []);

  const submit = () => {
    const { missing, filter: ids } = choices;
    // The first row that fails gives the message, so a missing choice is named before a missing
    // title. The texts are built even when nothing is missing, hence the fallbacks for `missing`.
    // Contents may be empty if a file is attached.
    const words = firstFailing([
      [!!missing, t(UNCHOSEN[missing?.name ?? ''] ?? 'STREAMFIRST')],
      [!title, t('INSERT_CIRCULARTITLE')],
      [!reference, t('INSERT_REF_NO')],
      [!contents && !files.count, t('Insert_DESCRPTION')],
    ]);
    if (words) return showOkAlert(words);
    void run(async () => {
      // Asked afresh, since the number shown dates from when the form opened and another circular
      // may have taken it. Null ends the run before anything is sent.
      const circular_no = await askNumber();
      if (circular_no === null) return;
      // `whose` comes first so that the entries below win over it. It also supplies the ids not
      // listed here, such as `institute_id`, `employee_id` and `academic_year_id`.
      const known = {
        ...whose,
        circular_no,
        circular_to: ids.user_type,
        circular_subject: title,
        circular_reference_no: reference,
        circular_contents: contents || null,
        circular_date: date || null,
        users_id: whose.user_id,
        department_id: ids.stream_id,
        class_id: ids.class_id ?? null,
        section_id: kind.sections(ids) ?? null,
        uploadpath: 'circular_attachment',
      };
      // Object keys like these keep the order in which they are added, so the request follows
      // `kind.parts`. Whatever else `known` holds is left out.
      const parts = Object.fromEntries(kind.parts.map((name) => [name, known[name]]));
      const attachment = files.count ? files.parts() : undefined;
      // If saving fails, everything typed and chosen stays for another try.
      if (!(await save({ path: kind.path, parts: { ...parts, attachment } }))) return;
      // After a principal's circular the choices, title and reference remain; date, contents and
      // file are emptied for both kinds.
      if (!kind.keeps) {
        choices.drop('stream');
        setTitle('');
        setReference('');
      }
      setDate('');
      setContents('');
      files.clear();
      ErrorAlert(t('CIRCUALR_UPLOADED'));
      // What fails now must not look as if the circular hadn't gone out.
      void askNumber(() => false);
    });
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy && t('PLEASE_WAIT_LOADER_CIRCULAR')}
      preparing={files.preparing}
    >
      <FactText label={t('CircularHeader')} value={String(number ?? '-')} />
      <CascadePickers choices={choices} />
      <DatePickerControl date={date} placeholder={t('CIRCULAR_DATE')} onDateChange={setDate} />
      <FormTextInput value={title} onChangeText={setTitle} placeHolder={t('LISTITEM_CIRCULARTITLE_TEXT')} />
      <FormTextInput value={reference} onChangeText={setReference} placeHolder={t('LISTITEM_REFRENCE_NO_TEXT')} />
      <TextInputArea value={contents} onChangeText={setContents} placeHolder={t('DISCRIPTION_TEXT')} />
      <Attachments files={files} />
    </FormPage>
  );
}
