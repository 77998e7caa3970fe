/*
 * Draws the homework or classwork of a student's class as cards, through the shared
 * `ClassItemList`. Each card starts with the teacher's name, and the two exported screens add
 * their own lines below it. The hand-in line is an empty list when the row has no date, so it can
 * be spread without leaving a blank line.
 */
import { iOS } from '@/platform/system';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { ClassItemList } from '../posts/ClassItemList';
import { type AcademicItemRecord, teacherOf } from '../posts/items';
import { dayFirst } from '../posts/kinds';
import type { Work } from '../posts/work';
import { CLASSWORK, HOMEWORK, subject, title, workDetails } from './works';

/** The card's last line, where there is a date to hand the work in. */
const handIn = ({ submission_date }: AcademicItemRecord): CardLine[] =>
  submission_date ? [['Submission_Date', dayFirst(submission_date)]] : [];

interface Props {
  work: Work;
  title: string;
  /** What a card says below the teacher's name. */
  lines: (row: AcademicItemRecord) => CardLine[];
}

/** The work of a student's class. */
const StudentWorkList = ({ work, title, lines }: Props) => (
  <ClassItemList
    title={title}
    keyword={work.keyword}
    path={work.path}
    bySubject
    renderItem={(row, open) => (
      <TimelineCard
        date={row.created_at}
        lines={[['LISTITEM_TEACHERNAME_TEXT', teacherOf(row)], ...lines(row)]}
        onPress={open}
      />
    )}
    details={(row) => workDetails(work, row)}
  />
);

/**
 * The hand-in date is on the card only on iOS; elsewhere the card ends with the subject, and the
 * date is still passed to the detail screen because `HOMEWORK` is dated.
 */
export const HomeworkStudentListScreen = (props: { title: string }) => (
  <StudentWorkList
    {...props}
    work={HOMEWORK}
    lines={(row) => [title(row), subject(row), ...(iOS ? handIn(row) : [])]}
  />
);

/**
 * Here the subject comes before the title, and the hand-in line appears on every platform when the
 * row has a date.
 */
export const ClassworkStudentListScreen = (props: { title: string }) => (
  <StudentWorkList {...props} work={CLASSWORK} lines={(row) => [subject(row), title(row), ...handIn(row)]} />
);
