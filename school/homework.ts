/*
 * Binds the homework and classwork paths to the shared add, list and counts handlers. The Kind
 * given to each call keeps the two sorts apart, so paths with the same handler and Kind behave
 * alike.
 */
import { add, counts, type Kind, list, type Sample } from './posts';
import type { Routes } from './reply';

export const HOMEWORK: Kind = { name: 'Homework', folder: 'homework_attachment' };
export const CLASSWORK: Kind = { name: 'Classwork', folder: 'classwork_attachment' };

/**
 * Each sample begins with a path that the routes below bind to add.
 */
export const homeworkSamples: Sample[] = [
  ['api/homework/add', 'Fractions, page 42', 'Exercises 1 to 6. Show how you got there.'],
  ['api/homework/add', 'Reading diary', 'Half a page on the chapter that you liked best.'],
  ['api/classwork/add', 'Measuring the school yard', 'Bring your notes to the next lesson.'],
];

export const homework: Routes = {
  'api/homework/TeacherUploadHomework': add(HOMEWORK),
  'api/homework/add': add(HOMEWORK),
  'api/homework/TeacherViewHomework': list(HOMEWORK),
  'api/homework': list(HOMEWORK),
  'api/homework/notificationCount': counts(HOMEWORK),
  'api/classwork/TeacherUploadClasswork': add(CLASSWORK),
  'api/classwork/add': add(CLASSWORK),
  'api/classwork/TeacherViewClasswork': list(CLASSWORK),
  'api/classwork': list(CLASSWORK),
  'api/classwork/notificationCount': counts(CLASSWORK),
};
