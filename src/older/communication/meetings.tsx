/*
 * Lets a teacher invite parents to a meeting and look through the institute's meetings. The form
 * combines two independent sets of choices, people and academic year, with a date, a title and a
 * description. On submit it checks them, fetches a meeting number and then saves. In the other
 * tab, each record becomes a MeetingParamsV1, which feeds both the card in the list and the detail
 * scene opened from it, so the details need no request of their own.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { tells } from '@/core/pickList';
import { isOne } from '@/core/records';
import { firstFailing, save, useBusy } from '@/core/saving';
import { withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { type CardLines, FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { PagedRows } from '@/ui/PagedRows';
import { TimelineCard } from '@/ui/TimelineCard';
import { useTitleBar } from '@/ui/TitleBar';
import { SavedTabs } from '@/ui/UploadViewTabs';
import { ownChoices } from '../academics/choices';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { numberAfterLast } from '../numbers';
import { scenes } from '../scenes';
import { type OlderTextKey, t } from '../texts';

interface ParentMeetingRecord {
  title?: string;
  ptm_no?: Id;
  meeting_date?: string | null;
  description?: string | null;
  created_at?: string;
}

/** A meeting as its list knew it. */
export interface MeetingParamsV1 {
  header: string;
  Title?: string;
  PTMNo?: Id;
  MeetingDate?: string;
  Description?: string | null;
}

/**
 * Used by the list and by the detail scene, so both show the same lines. A missing number becomes
 * an empty text rather than "undefined", while 0 still shows as "0".
 */
const linesOf = ({ Title, MeetingDate, PTMNo, Description }: MeetingParamsV1) =>
  [
    ['Title_MEETING', Title],
    ['DATE_MEETING', MeetingDate],
    ['PTM_NO', String(PTMNo ?? '')],
    ['MEETING_DISCRIPITON', Description],
  ] satisfies CardLines;

/** All meetings of the institute. */
function ParentMeetingTeacherListScreenV1({ title: header }: { title: string }) {
  const { institute_id } = useWhose();
  const path = `v1/parentteachermeeting/getPTMWithinInstitute/${institute_id}`;
  const list = usePagedList(() => askPage<ParentMeetingRecord>({ path, accepts: withRows }), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={({ title, meeting_date, ptm_no, description, created_at }) => {
        // The date is cut to its first ten characters: a text of the form YYYY-MM-DDTHH:mm:ss
        // keeps just YYYY-MM-DD. A missing date stays undefined.
        const meeting = {
          header,
          Title: title,
          PTMNo: ptm_no,
          MeetingDate: meeting_date?.slice(0, 10),
          Description: description,
        };
        return (
          <TimelineCard
            date={created_at}
            lines={linesOf(meeting)}
            onPress={() => scenes.open('meetingDetails', meeting)}
          />
        );
      }}
    />
  );
}

export function ParentMeetingDetailScreenV1(meeting: MeetingParamsV1) {
  useTitleBar({ title: meeting.header });
  return (
    <ScrollView>
      <FactCard lines={linesOf(meeting)} />
    </ScrollView>
  );
}

const usual = { accepts: withRows, tell: tells.all };

/** The way to some students of a section. */
const invited = {
  stream: ownChoices.stream,
  class: ownChoices.class,
  section: ownChoices.section,
  student: {
    from: { ...usual, path: paths.TeacherGetAllStudent_api, form: ['class_id', 'section_id'] },
    several: true,
    // The picker sums up the chosen students by their first names, joined with commas and no
    // space.
    summary: (students) => students.map(({ first_name }) => first_name).join(','),
  },
} satisfies ChoiceLists;

/**
 * Adds the year's field to the shared Place type, so that the choice below may use it as its
 * field. It affects types alone and leaves nothing at run time.
 */
declare module '@/core/pickList' {
  interface Place {
    acedamicyearselected?: Id;
  }
}

const years: ChoiceLists<'year'> = {
  year: {
    from: {
      ...usual,
      path: paths.PrincipalAcademicYear_api,
      form: ['institute_id'],
      // Offers just the years whose status counts as one; the others are dropped before the picker
      // sees them.
      rows: (rows) => rows.filter(({ status }: { status: unknown }) => isOne(status)),
    },
    prompt: 'PICKER_SELECT_ACEDEMICYEAR',
    field: 'acedamicyearselected',
    // A year that starts in 2023 and ends in 2024 reads "2023-2024".
    label: ({ start_year, end_year }) => `${start_year}-${end_year}`,
  },
};

/**
 * The words for a missing step. The stream has no entry, so submit falls back to
 * PICKER_SELECT_STREAM for it.
 */
const FIRST: Record<string, OlderTextKey> = { class: 'CLASSFIRST', section: 'SECTIONFIRST' };

/** Invites the parents of some students to a meeting. The entries stay for the next one. */
function ParentMeetingUploadScreenV1() {
  const whose = useWhose();
  const { institute_id, employee_id } = whose;
  // The year has a useChoices of its own, apart from the people, so picking another class or
  // section does not touch it.
  const people = useChoices(invited, whose);
  const year = useChoices(years, whose);
  const [meeting_date, setDate] = useState('');
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const [busy, run] = useBusy();

  // The student step, which must stay last in invited. The form draws it apart from the others,
  // below the date and the year, and tells it from them by comparing this very object.
  const students = people.steps.at(-1)!;

  const submit = () => {
    // The checks follow the order of the fields on the page, and the first that fails gives the
    // words. With no section chosen, the first check fails with SECTIONFIRST. With only the
    // students missing, that check passes, and they are named after the date and the year.
    const missing = people.missing?.name;
    const words = firstFailing([
      [!!missing && missing !== 'student', t(FIRST[missing ?? ''] ?? 'PICKER_SELECT_STREAM')],
      [!meeting_date, t('MEETING_DATE_TEXT')],
      [!!year.missing, t('PICKER_SELECT_ACEDEMICYEAR')],
      [!!missing, t('SELECT_STUDENT_TEXT')],
      [!title, t('TITLE')],
      [!description, t('DESCRIPTION')],
    ]);
    if (words) return notice(words, { kind: 'danger' });
    void run(async () => {
      // The number is fetched within the busy run and just before saving, so every attempt asks
      // for it anew. Null means that none could be had; nothing is saved then.
      const ptm_no = await numberAfterLast(paths.TeacherMeetupload, {}, 'ptm_no');
      if (ptm_no === null) return;
      const { stream_id, class_id, section_id, student_id } = people.filter;
      // The server gets the chosen students as one JSON text, for example "[3,8]" for the ids 3
      // and 8.
      const form = {
        title,
        institute_id,
        employee_id,
        stream_id,
        class_id,
        section_id,
        student_id: JSON.stringify(student_id),
        academic_year_id: year.filter.acedamicyearselected,
        description,
        meeting_date,
        ptm_no,
      };
      // Without success the run ends here, so the notice of an upload appears only after a save
      // that worked.
      if (!(await save({ path: 'v1/parentteachermeeting', form }))) return;
      notice(t('UPLOADED'), { kind: 'success', at: 'middle' });
    });
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy}>
      <CascadePickers choices={{ ...people, steps: people.steps.filter((step) => step !== students) }} />
      <DatePickerControl
        date={meeting_date}
        placeholder={t('MEETING_DATE_TEXT')}
        max="2050-01-20"
        onDateChange={setDate}
      />
      <CascadePickers choices={year} optional />
      <CascadePickers choices={{ ...people, steps: [students] }} />
      <FormTextInput value={title} onChangeText={setTitle} placeHolder={t('Title_MEETING')} />
      <TextInputArea value={description} onChangeText={setDescription} placeHolder={t('MEETING_DISCRIPTION_TEXT')} />
    </FormPage>
  );
}

/** A teacher invites parents to a meeting, and finds the meetings so far. */
export function ParentMeetingTeacherTabsScreenV1({ title = '' }: Partial<TileLaunchParams>) {
  // The bar shows PMT_HEADER here, while the tile's title travels on through the list and becomes
  // the header of the detail scene.
  useTitleBar({ title: t('PMT_HEADER') });
  return (
    <SavedTabs
      titles={['PMT_UPLOAD_TAB_TEXT', 'PMT_VIEW_TAB_TEXT']}
      upload={() => <ParentMeetingUploadScreenV1 />}
      view={() => <ParentMeetingTeacherListScreenV1 title={title} />}
    />
  );
}
