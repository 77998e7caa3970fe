import { allOwnStreams, type ChoiceLists, pickLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type PickList, tells } from '@/core/pickList';
import { byStatus } from '@/core/server';
import type { BaseAddress } from '@/core/settings';
import { type ExamGroupRecord, groupName } from './examGroups';

declare module '@/core/pickList' {
  interface Place {
    exam_group_id?: Id;
    assessment?: string;
  }
}

/** Lists that are taken whatever else the answer says. */
const plain = { accepts: byStatus, tell: tells.nothing };
const message = { refused: { title: 'Message' } };

/** The way down to a section, as the report centre asks for it. */
const toSection = (base?: BaseAddress) =>
  ({
    stream: allOwnStreams,
    shift: { ...pickLists.shifts, ...plain },
    class: {
      path: 'api/common/getClassNameUsingStreamIdAndShiftId',
      base,
      form: ['institute_id', 'stream_id', 'shift_id'],
      ...plain,
    },
    section: { path: 'api/common/getBatchWithinClass', base, form: ['institute_id', 'class_id'], ...plain },
  }) satisfies Record<string, PickList>;

const examGroup = (base?: BaseAddress) =>
  ({
    from: {
      path: 'api/reportcenter/getExamGroupWithinSection',
      base,
      form: ['academic_year_id', 'institute_id', 'section_id'],
      tell: message,
    },
    prompt: 'PICKER_SELECT_EXAMGROUP',
    field: 'exam_group_id',
    label: groupName,
    id: ({ exam_group_id }: ExamGroupRecord) => exam_group_id,
  }) as const;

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
      from: async () => ({ rows: ['FA1', 'FA2', 'FA3', 'FA4', 'SA1', 'SA2'] }),
      prompt: 'PICKER_SELECT_Assessment',
      field: 'assessment',
      label: String,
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
  },
} satisfies Record<string, ChoiceLists<string>>;
