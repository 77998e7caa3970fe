import { pickLists } from '@/core/choiceRequests';
import type { PickList } from '@/core/pickList';

/** The subjects of a section that one teacher teaches there, for a list narrowed by teacher. */
export const subjectsOfTeacher: PickList = {
  path: pickLists.subjects.path,
  form: ['academic_year_id', 'class_id', 'institute_id', 'section_id', 'employee_id'],
};

/** The same for who posts to them. */
export const taughtSubjects: PickList = {
  path: 'api/lessonplanning/getSubjectwithinSection',
  form: ['employee_id', 'class_id', 'section_id', 'academic_year_id', 'institute_id'],
};
