import { useEffect, useState } from 'react';
import { useChoices } from '@/core/choices';
import { notificationTemplate } from '@/core/notificationText';
import { showAlert } from '@/platform/alerts';
import { lessonLists } from './lessons';
import type { AttendanceProps, Staff } from './staff';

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
    const [keyword, onFailure] =
      task === 'take' ? ['STUDENT_ATTENDANCE'] : ['STUDENT_ATTENDANCE_UPDATE', (text: string) => showAlert({ text })];
    void notificationTemplate(keyword, Institute_ID, Language_CODE, onFailure).then(setTemplate);
  }, []);

  return { choices, template, byLecture };
}
