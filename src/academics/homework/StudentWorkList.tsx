import { iOS } from '@/platform/system';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { ClassItemList } from '../items/ClassItemList';
import { filesIn, teacherOf } from '../items/items';
import { dayFirst } from '../items/kinds';
import { CLASSWORK, HOMEWORK } from './works';

/** The card's last line, where there is a date to hand the work in. */
const handIn = (date: string | undefined): CardLine[] => (date ? [['Submission_Date', dayFirst(date)]] : []);

export const HomeworkStudentListScreen = ({ title }: { title: string }) => (
  <ClassItemList
    title={title}
    keyword={HOMEWORK.keyword}
    path={HOMEWORK.path}
    bySubject
    renderItem={(row, open) => (
      <TimelineCard
        date={row.created_at}
        lines={[
          ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
          ['LISTITEM_TITLE_TEXT', row.title],
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
          ...(iOS ? handIn(row.submission_date) : []),
        ]}
        onPress={open}
      />
    )}
    details={(row) => ({ Date: row.submission_date, Attachments: filesIn(HOMEWORK.folder, row) })}
  />
);

export const ClassworkStudentListScreen = ({ title }: { title: string }) => (
  <ClassItemList
    title={title}
    keyword={CLASSWORK.keyword}
    path={CLASSWORK.path}
    bySubject
    renderItem={(row, open) => (
      <TimelineCard
        date={row.created_at}
        lines={[
          ['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)],
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef?.subject_name],
          ['LISTITEM_TITLE_TEXT', row.title],
          ...handIn(row.submission_date),
        ]}
        onPress={open}
      />
    )}
    details={(row) => ({ Attachments: filesIn(CLASSWORK.folder, row) })}
  />
);
