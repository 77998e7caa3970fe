import { ScrollView } from 'react-native';
import type { SceneLaunchParams, TileScenes } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { MenuRow } from '@/ui/MenuRow';

/** A teacher, by the names under which the next screens know one. */
export interface TeacherBag
  extends Pick<SceneLaunchParams, 'title' | 'academic_year_id' | 'USER_ROLES_ID' | 'Language_CODE' | 'Name'> {
  employee_id?: Id;
  InstituteID?: Id;
  UserID?: Id;
  department_id?: Id;
}

/** Where a teacher's leave begins: with the own one, or with that of the students. */
export default function LeaveTypeMenuScreen({
  Employee_ID,
  Institute_ID,
  userID,
  leaveteacher,
  streamid,
  ...menu
}: TileScenes['leavetype']) {
  const bag: TeacherBag = {
    ...menu,
    employee_id: Employee_ID,
    InstituteID: Institute_ID,
    UserID: userID,
    department_id: streamid,
  };
  return (
    <ScrollView>
      <MenuRow
        text={t('SELF_LEAVE_TEXT')}
        icon="menu"
        onPress={() => scenes.open('leave', { ...bag, leavetakerindex: leaveteacher, typeofUser: 'employee' })}
      />
      <MenuRow
        text={t('STUDENT_LEAVE')}
        icon="menu"
        onPress={() => scenes.open('stdtcleave', { ...bag, typeofUser: 'student' })}
      />
    </ScrollView>
  );
}
