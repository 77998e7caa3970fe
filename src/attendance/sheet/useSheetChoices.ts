import { useEffect } from 'react';
import { type ChoiceLists, prompted } from '@/core/choices';
import { useNotificationTemplate } from '@/core/notificationText';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { type LectureChoice, lectureChoices, subjectChoices } from './lessons';
import type { Staff } from './staff';

/** The last two choices where attendance is taken by lecture and subject. */
const lessonLists = (date: string): ChoiceLists => ({
  lecture: {
    path: 'api/studentattendance/checkLectureData',
    form: ['academic_year_id', 'class_id', 'institute_id', 'section_id', 'stream_id'],
    rows: (timetable) => lectureChoices(recordsIn(timetable.view_subject_teacher)),
    tell: tells.all,
  },
  // Each weekday has its own.
  subject: {
    from: async (_place, { lecture }) => ({ rows: subjectChoices(lecture as LectureChoice, date) }),
    shown: () => date !== '',
  },
});

/** What differs between taking attendance and correcting it before the first choice is made. */
const TASKS = {
  take: {
    template: 'STUDENT_ATTENDANCE',
    prompts: {
      stream: 'STREAMFIRST',
      class: 'CLASSFIRST',
      section: 'SECTIONFIRST',
      lecture: 'LECTUREFIRST',
      subject: 'SUBJECTFIRST',
    },
  },
  correct: { template: 'STUDENT_ATTENDANCE_UPDATE', prompts: {} },
} as const;

/** What both screens start from: the choices that lead to a sheet, and the institute's text for its notices. */
export function useSheetChoices(task: keyof typeof TASKS, date: string, staff: Staff, byLecture: boolean) {
  const whose = useWhose();
  const lists = { ...staff.lists(whose), ...(byLecture && lessonLists(date)) };
  const choices = useChoices(prompted(lists, TASKS[task].prompts), whose);
  const template = useNotificationTemplate(staff.notifies && TASKS[task].template, task === 'correct');
  const [only, ...others] = choices.lists.stream ?? [];
  const chooses = staff.choosesOnly && only && !others.length && !choices.chosen.stream;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the choice is made once there is nothing else to choose
  useEffect(() => {
    if (chooses) choices.choose('stream', only);
  }, [chooses]);
  return { whose, choices, template };
}
