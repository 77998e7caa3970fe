import type { ComponentType } from 'react';
import type { Id } from '@/core/login';
import type { Permission } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { StudentAttendanceEditScreen } from './sheet/CorrectAttendance';
import type { AttendanceProps } from './sheet/staff';
import { StudentAttendanceTakeScreen } from './sheet/TakeAttendance';

/** The launch parameters of both scenes in which attendance is kept. */
export interface AttendanceBag extends Omit<AttendanceProps, 'userId' | 'EmployeeId'> {
  title: string;
  userid?: Id;
  Employee_ID?: Id;
}

interface Page {
  Screen: ComponentType<AttendanceProps>;
  permission?: Permission;
}

/** Taking attendance and correcting it, side by side. */
export function AttendanceTabs({ take, correct, title, userid, ...bag }: AttendanceBag & { take: Page; correct: Page }) {
  useTitleBar({ title });
  return null;
}
