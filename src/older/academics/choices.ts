import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { ChoiceFilter } from '@/core/useChoices';
import { EndpointPathTable as paths } from '../endpoints';

const list = (path: string, ...form: NonNullable<PickList['form']>): PickList => ({
  path,
  form,
  accepts: withRows,
  tell: tells.all,
});

/** The way to a subject that a teacher teaches. */
export const ownChoices = {
  stream: {
    from: list(paths.TeacherStream_api, 'employee_id', 'institute_id'),
    label: (row) => row.stream_name,
    id: (row) => row.department_id,
  },
  class: {
    from: list(paths.TeacherClassSubject_api, 'stream_id', 'employee_id', 'institute_id'),
    id: (row) => row.class_id,
  },
  section: {
    from: list(paths.TeacherAllSectionEmployee_api, 'class_id', 'employee_id'),
    id: (row) => row.section_id,
  },
  subject: list(paths.TeacherSubjctAllocation_api, 'employee_id', 'class_id', 'section_id'),
} satisfies ChoiceLists;

/** The same in a form, where a picker says first what has to be chosen before it. */
export const formChoices = {
  ...ownChoices,
  class: { ...ownChoices.class, prompt: 'STREAMFIRST' },
  section: { ...ownChoices.section, prompt: 'CLASSFIRST' },
  subject: { from: ownChoices.subject, prompt: 'SECTIONFIRST' },
} satisfies ChoiceLists;

/** The way to any subject of the institute. */
export const instituteChoices = {
  stream: list(paths.getDepertmentWithInstitute_api, 'institute_id'),
  class: list(paths.getClasWithStreamID_api, 'stream_id'),
  section: {
    from: list(paths.getSectionWithClass_api, 'class_id'),
    label: (row) => row.SectionRef?.section_name,
    id: (row) => row.section_id,
  },
  subject: {
    from: list(paths.PrincipalSubjectWithClassSection_api, 'class_id', 'section_id'),
    id: (row) => row.subject_id,
  },
} satisfies ChoiceLists;

/** What a list says of the choices that narrow it: only what was chosen, and never the stream. */
export const narrowed = ({ class_id, section_id, subject_id }: ChoiceFilter) => ({ class_id, section_id, subject_id });
