import { useEffect, useState } from 'react';
import { type ChoiceLists, useChoices } from '@/core/choices';
import { notificationTemplate } from '@/core/notificationText';
import { tellError } from '@/core/pickList';
import { showAlert } from '@/platform/alerts';
import { type LectureChoice, lectureChoices, subjectChoices } from './lessons';
import type { AttendanceProps, Staff } from './staff';

/** The last two choices where attendance is taken by lecture and subject. */
const lessonLists = (date: string): ChoiceLists => ({
  lecture: {
    path: 'api/studentattendance/checkLectureData',
    form: ['academic_year_id', 'class_id', 'institute_id', 'section_id', 'stream_id'],
    rows: (timetable) => lectureChoices(timetable.view_subject_teacher),
    tell: tellError,
  },
  subject: async (_place, { lecture }) => subjectChoices(lecture as LectureChoice, date),
});

const TEMPLATES = { take: 'STUDENT_ATTENDANCE', correct: 'STUDENT_ATTENDANCE_UPDATE' };

/** What both screens start from: the choices that lead to a sheet, and the institute's text for its notices. */
export function useSheetChoices(task: 'take' | 'correct', date: string, staff: Staff, props: AttendanceProps) {
  const { Institute_ID, Language_CODE, academic_year_id, userId } = props;
  const byLecture = props.student_attendance_type === 'subject_wise';
  const choices = useChoices(
    { ...staff.lists(props, task), ...(byLecture && lessonLists(date)) },
    { institute_id: Institute_ID, academic_year_id, user_id: userId },
  );
  const [template, setTemplate] = useState('');

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    void choices.open();
    const tell = (text: string) => task === 'correct' && showAlert({ text });
    void notificationTemplate(TEMPLATES[task], Institute_ID, Language_CODE, tell).then(setTemplate);
  }, []);

  return { choices, template, byLecture };
}
