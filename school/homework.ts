import { add, counts, type Kind, list } from './posts';
import type { Routes } from './reply';

const HOMEWORK: Kind = { name: 'Homework', folder: 'homework_attachment' };
const CLASSWORK: Kind = { name: 'Classwork', folder: 'classwork_attachment' };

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
