import type { TileScenes } from '@/core/launchParams';
import { type SceneParams, scenes } from '@/core/scenes';
import { useTitleBar } from '@/ui/TitleBar';
import { formChoices, formChoicesOfTeacher, openFreshList } from '../items/adminForm';
import { UploadViewTabs } from '../items/UploadViewTabs';
import { LessonPlanTeacherListScreen } from './LessonLists';
import { LessonPlanForm } from './LessonPlanForm';

/** A teacher records a plan for one of the own classes. */
const LessonPlanUploadScreen = (launch: TileScenes['lesson']) => (
  <LessonPlanForm
    choices={formChoices}
    place={{
      employee_id: launch.Employee_ID,
      institute_id: launch.Institute_ID,
      academic_year_id: launch.academic_year_id,
    }}
    user_id={launch.userid}
    user_roles_id={launch.USER_ROLES_ID}
    notification="<p>School Admin has Uploaded the Schedule for Lesson Planning </p>"
    onSent={scenes.rebuild}
  />
);

export const LessonPlanTeacherTabsScreen = (launch: TileScenes['lesson']) => (
  <UploadViewTabs
    launch={launch}
    keyword="LESS_PLANNING"
    upload={() => <LessonPlanUploadScreen {...launch} />}
    view={() => <LessonPlanTeacherListScreen {...launch} />}
  />
);

/** An administrator records a plan on behalf of a teacher. */
export function LessonPlanAdminUploadScreen(launch: SceneParams['admLessonUpload']) {
  useTitleBar({ title: launch.title });
  return (
    <LessonPlanForm
      choices={formChoicesOfTeacher}
      place={{ institute_id: launch.InstituteID, academic_year_id: launch.academic_year_id }}
      user_id={launch.userid}
      user_roles_id={launch.USER_ROLES_ID}
      notification="<p>School Admin has Uploaded the Schedule for Lesson Planning</p>"
      onSent={() => openFreshList('admLessons', 'LessonHeader', launch)}
    />
  );
}
