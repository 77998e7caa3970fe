/*
 * Puts taking and correcting attendance into two tabs without naming a permission for either, and
 * passes both the same by-lecture choice.
 */
import type { TileScenes } from '@/core/launchParams';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { StudentAttendanceEditScreen } from './sheet/CorrectAttendance';
import { StudentAttendanceTakeScreen } from './sheet/TakeAttendance';

/** A teacher, or a principal, takes attendance and corrects it. */
export default function StudentAttendanceTabsScreen({ student_attendance_type }: TileScenes['attendence']) {
  // A missing or different type counts as not by lecture.
  const byLecture = student_attendance_type === 'subject_wise';
  return (
    <Tabs
      tabs={[
        { title: t('TAB_UPLOAD_TEXT'), render: () => <StudentAttendanceTakeScreen byLecture={byLecture} /> },
        { title: t('TAB_VIEW_TEXT'), render: () => <StudentAttendanceEditScreen byLecture={byLecture} /> },
      ]}
    />
  );
}
