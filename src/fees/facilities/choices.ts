import { pickLists } from '@/core/choiceRequests';
import { type ChoiceLists, rollNumber } from '@/core/choices';
import { tells } from '@/core/pickList';
import type { Facility } from './facilities';

/** The choices that lead to a student of any stream. */
export const studentChoices = ({ module, students }: Facility): ChoiceLists => ({
  stream: { path: 'api/common/getStreamWithinInstitute/', of: 'institute_id', tell: tells.error },
  shift: { ...pickLists.shifts, tell: tells.error },
  class: { path: pickLists.classes.path, json: ['institute_id', 'shift_id', 'stream_id'], tell: tells.titled },
  section: { path: pickLists.batches.path, json: ['institute_id', 'class_id'], tell: tells.titled },
  student: {
    from: {
      path: module + students,
      json: ['academic_year_id', 'institute_id', 'section_id'],
      also: { fetch: 'all' },
      tell: tells.titled,
    },
    about: rollNumber,
  },
});
