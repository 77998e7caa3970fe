import { t } from '@/i18n';
import { iOS } from '@/platform/system';
import { cardRows } from '@/ui/cardRows';
import { type AcademicItemRecord, filesIn } from '../items/items';
import { dayFirst } from '../items/kinds';
import { type ReaderLaunch, StudentItemList } from '../items/StudentItemList';
import { CLASSWORK, HOMEWORK } from './works';

const teacherOf = ({ EmployeeRef }: AcademicItemRecord) => `${EmployeeRef.first_name} ${EmployeeRef.last_name}`;

/** The card's last line, where there is a date to hand the work in. */
const handIn = (date: string | undefined) =>
  date ? { itemtitle4: t('Submission_Date'), titledata4: dayFirst(date) } : {};

export const HomeworkStudentListScreen = (launch: ReaderLaunch) => (
  <StudentItemList
    launch={launch}
    keyword={HOMEWORK.keyword}
    path={HOMEWORK.path}
    bySubject
    card={(row) => ({
      ...cardRows(
        ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
        ['LISTITEM_TITLE_TEXT', row.title],
        ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
      ),
      ...(iOS && handIn(row.submission_date)),
    })}
    details={(row) => ({ Date: row.submission_date, Attachments: filesIn(HOMEWORK.folder, row) })}
  />
);

export const ClassworkStudentListScreen = (launch: ReaderLaunch) => (
  <StudentItemList
    launch={launch}
    keyword={CLASSWORK.keyword}
    path={CLASSWORK.path}
    bySubject
    card={(row) => ({
      ...cardRows(
        ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
        ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
        ['LISTITEM_TITLE_TEXT', row.title],
      ),
      ...handIn(row.submission_date),
    })}
    details={(row) => ({ Attachments: filesIn(CLASSWORK.folder, row) })}
  />
);
