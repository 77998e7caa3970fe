import { pickLists } from './choiceRequests';
import type { ChoiceLists } from './choices';

const ofTeacher = { stream: pickLists.streams, shift: pickLists.shifts, class: pickLists.classes };

/** The chains of the three kinds of staff that narrow a list: a teacher's own classes, all classes, those of a chosen teacher. */
export const teacherChoices = {
  ...ofTeacher,
  section: pickLists.batches,
  subject: pickLists.ownSubjects,
} satisfies ChoiceLists;
export const principalChoices = {
  ...ofTeacher,
  section: pickLists.sections,
  subject: pickLists.subjects,
} satisfies ChoiceLists;
/** A principal's own departments in place of those of the employee. */
export const headChoices = { ...principalChoices, stream: pickLists.ownStreams } satisfies ChoiceLists;
export const adminChoices = {
  employee: pickLists.employees,
  ...principalChoices,
  subject: { path: pickLists.subjects.path, json: pickLists.subjects.form },
} satisfies ChoiceLists;
