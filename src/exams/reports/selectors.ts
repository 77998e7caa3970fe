/*
 * Describes, for each report, the lists to choose from, as data that useChoices works through. An
 * entry names a path, the fields that its request needs and what is told when it fails; those
 * fields are chosen in earlier lists or belong to the user. The order of the keys therefore
 * matters: a section needs its class, and an exam needs its section. Shared pieces such as
 * toSection are spread in first, so that a report's own lists follow them.
 */
import { allOwnStreams, pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { BaseAddress } from '@/core/settings';
import { type ExamGroupRecord, groupName } from './examGroups';

/**
 * Merged into the Place of pickList, so that a place can also hold the exam and the assessment,
 * which are chosen in this module alone.
 */
declare module '@/core/pickList' {
  interface Place {
    exam_group_id?: Id;
    assessment?: string;
  }
}

/**
 * The lists known to the core plus the two that are described here; the check at the end of
 * selectors rejects any other key.
 */
type Choice = keyof ChoiceLists | 'examGroup' | 'assessment';

/** Lists that are taken whatever else the answer says. */
const plain = { accepts: withRows, tell: tells.nothing };
const message = { refused: { title: 'Message' } };

/** The way down to a section, as the report centre asks for it. */
const toSection = (base?: BaseAddress): ChoiceLists => ({
  stream: allOwnStreams,
  shift: { ...pickLists.shifts, ...plain },
  class: {
    path: 'api/common/getClassNameUsingStreamIdAndShiftId',
    base,
    form: ['institute_id', 'stream_id', 'shift_id'],
    ...plain,
  },
  section: { path: 'api/common/getBatchWithinClass', base, form: ['institute_id', 'class_id'], ...plain },
});

/**
 * Asks by section, so it must stand after toSection. The base address is passed in because the
 * exam-wise report names one and the subject-wise report leaves it out.
 */
const examGroup = (base?: BaseAddress): ChoiceLists<Choice>['examGroup'] => ({
  from: {
    path: 'api/reportcenter/getExamGroupWithinSection',
    base,
    form: ['academic_year_id', 'institute_id', 'section_id'],
    tell: message,
  },
  prompt: 'PICKER_SELECT_EXAMGROUP',
  field: 'exam_group_id',
  label: groupName,
  // The short form leaves out the class, which the full label carries in brackets: "Term 1"
  // instead of "Term 1(5)".
  short: ({ ExamGroupRef }: ExamGroupRecord) => ExamGroupRef?.group_name ?? '-',
  id: ({ exam_group_id }: ExamGroupRecord) => exam_group_id,
});

/**
 * Unlike the section list in toSection, this one sends its fields as json, not as a form.
 */
const sections: PickList = {
  path: 'api/common/getBatchWithinClass',
  json: ['institute_id', 'class_id'],
  tell: tells.titled,
};
/**
 * Asked by the student list of the progress report, which passes it to askPickList itself.
 */
const subjects: PickList = {
  path: 'api/lessonplanning/getSubjectwithinSection',
  json: ['academic_year_id', 'class_id', 'institute_id', 'section_id'],
  tell: tells.titled,
};

/** What each report wants to know, in its order. */
export const selectors = {
  examWise: { ...toSection('API_BASE_LOCAL_URL'), examGroup: examGroup('API_BASE_LOCAL_URL') },
  subjectWise: {
    ...toSection(),
    examGroup: examGroup(),
    subject: {
      from: {
        path: 'api/reportcenter/getSubjectWithExamGroup',
        form: ['academic_year_id', 'institute_id', 'exam_group_id'],
        tell: message,
      },
      // The rows link to a subject: the name sits in the nested SubjectsRef and may be missing,
      // while the id is on the row itself.
      label: (row) => row.SubjectsRef?.subject_name,
      id: (row) => row.subject_id,
    },
  },
  cceSubject: {
    ...toSection(),
    subject: {
      path: 'api/common/getSubjectwithClassAndSection',
      form: ['academic_year_id', 'class_id', 'institute_id', 'section_id'],
      ...plain,
    },
  },
  cceConsolidated: {
    stream: allOwnStreams,
    class: {
      path: 'api/common/getClassNameUsingStreamId',
      base: 'API_BASE_LOCAL_URL',
      form: ['institute_id', 'stream_id'],
      ...plain,
    },
    semester: undefined,
    assessment: {
      // A fixed list that needs no request. It is an async function all the same, so it gives a
      // promise of rows like the student list below.
      from: async () => ({ rows: ['FA1', 'FA2', 'FA3', 'FA4', 'SA1', 'SA2'] }),
      prompt: 'PICKER_SELECT_Assessment',
      field: 'assessment',
      label: String,
      // The name is its own id, so choosing "FA1" puts "FA1" into the filter as assessment.
      id: (name: string) => name,
    },
  },
  progress: {
    stream: { ...pickLists.streams, tell: tells.error },
    class: {
      path: 'api/common/getClassNameUsingStreamIdAndShiftId',
      json: ['institute_id', 'stream_id'],
      tell: tells.titled,
    },
    semester: undefined,
    section: sections,
    // The server lists a section's subjects here, and nobody yet whose progress could be read.
    student: {
      // The request is really made, so a failure is still reported as for any other list. Rows
      // that came are swapped for an empty list, while missing rows stay missing, which keeps
      // "nobody here" apart from "no answer".
      from: async (place) => {
        const asked = await askPickList(subjects, place);
        return { ...asked, rows: asked.rows && [] };
      },
      prompt: 'PICKER_SELECT_STUDENT',
    },
  },
} satisfies Record<string, ChoiceLists<Choice>>;
