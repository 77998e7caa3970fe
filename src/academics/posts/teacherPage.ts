import type { ChoiceFilter } from '@/core/useChoices';

/** What a teacher's own lists say of the page that they ask for, and of the class and subject that narrow it. */
export const teacherPage = (pages: number, by: ChoiceFilter) => ({
  class_id: by.class_id ?? '',
  section_id: by.section_id ?? '',
  subject_id: by.subject_id ?? '',
  pages,
  pageSize: 10,
  semester_id: by.semesters ? (by.semester_id ?? '') : undefined,
});
