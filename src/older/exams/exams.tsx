/*
 * Fits the shared screens for online exams to the earlier interface: its path, its fields, and the
 * way an attempt is handed in. The list leads to the start screen, which gets its rules from
 * `sitting`, and the results are drawn as cards.
 */
import { askPage } from '@/core/pages';
import { withRows } from '@/core/server';
import { useWhose } from '@/core/whose';
import { ExamResults, marksOf } from '@/exams/online/ExamResultScreen';
import { ExamStartScreen } from '@/exams/online/ExamStartScreen';
import { ExamList } from '@/exams/online/ExamStudentListScreen';
import { type ExamBag, secondsOf } from '@/exams/online/exams';
import type { Sitting } from '@/exams/online/Quiz';
import { dateText } from '@/i18n/dateText';
import { FactCard } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { t } from '../texts';

/**
 * Partial, because a tile hands over only the values in its bag.
 */
type Bag = Partial<TileLaunchParams>;

const time = (date: string | undefined) => dateText(date, 'DD-MM-YYYY     HH:mm:ss');

/** The online exams of the institute. Students may sit any of them at any time. */
export function ExamStudentListScreenV1({ title = '' }: Bag) {
  const { institute_id } = useWhose();
  return (
    <ExamList
      title={title}
      ask={(pages) =>
        askPage({ path: `api/exam/getExamWithinInstituteForStudent/${pages}/10/${institute_id}`, accepts: withRows })
      }
      lines={(exam) => [
        ['Exam_name', exam.exam_name],
        ['Exam_Formate', exam.exam_format],
        ['Start_Date_Time', time(exam.start_date_time || exam.created_at)],
        ['End_Date_Time', time(exam.end_date_time)],
        ['Marks_Text', exam.total_marks],
        ['PASS_PERCENTAGE_TEXT', exam.pass_percentage],
      ]}
      details={(exam) => ({
        starttime: time(exam.start_date_time || exam.created_at),
        endtime: time(exam.end_date_time),
      })}
    />
  );
}

const TWO_HOURS = 7200;

/**
 * The rules by which the shared start screen runs an exam here: how long it lasts and in which
 * form the answers are sent.
 */
const sitting: Sitting = {
  // A bare number is meant in minutes, if anything: as the milliseconds that it says, it would end the exam at once.
  secondsOf: (duration) => {
    // Anything that comes to less than a minute counts as no duration: 59 seconds become 7200,
    // while 60 stay 60.
    const seconds = secondsOf(duration);
    return seconds < 60 ? TWO_HOURS : seconds;
  },
  // The questions are a nested list, so they go into the form as one JSON text; the other fields
  // of the attempt go as they are.
  handIn: ({ questions, ...attempt }) => ({ form: { ...attempt, questions: JSON.stringify(questions) } }),
  solved: true,
};

/**
 * `sitting` comes after the spread, so nothing in the exam's bag can replace it.
 */
export const ExamStartScreenV1 = (exam: ExamBag) => <ExamStartScreen {...exam} sitting={sitting} />;

/**
 * Only a `result_status` of exactly 1 shows as complete. Any other value, or a row without its
 * exam, shows as pending and without the colour.
 */
export const ExamResultScreenV1 = () => (
  <ExamResults
    renderItem={(row) => (
      <FactCard
        lines={[
          ['Exam_name', row.ExamRef?.exam_name],
          ['SUBJECT_NAME', row.ExamRef?.SubjectRef?.subject_name],
          row.ExamRef?.result_status === 1
            ? ['LISTITEM_STATUS_TEXT', t('COMPLETE_TEXT'), theme.success]
            : ['LISTITEM_STATUS_TEXT', t('PENDING_TEXT')],
          ...marksOf(row),
        ]}
      />
    )}
  />
);
