/*
 * Two ways into the same lesson plan form, which differ in the choices on offer and in what runs
 * after a saved plan. A teacher meets the form as a tab beside the list of plans, an administrator
 * as a screen that passes its launch parameters on.
 */
import type { SceneParams } from '@/core/scenes';
import { useAnew } from '@/ui/Tabs';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { formChoices, formChoicesOfTeacher, useFreshList } from '../posts/adminForm';
import { LessonPlanTeacherListScreen } from './LessonLists';
import { LessonPlanForm } from './LessonPlanForm';

/** A teacher records a plan for one of the own classes. */
const LessonPlanUploadScreen = () => (
  <LessonPlanForm
    choices={formChoices}
    notification="<p>School Admin has Uploaded the Schedule for Lesson Planning </p>"
    onSent={useAnew()}
  />
);

/**
 * Both tabs are given as functions, so `UploadViewTabs` decides when each is built.
 */
export const LessonPlanTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword="LESS_PLANNING"
    upload={() => <LessonPlanUploadScreen />}
    view={() => <LessonPlanTeacherListScreen title={title} />}
  />
);

/** An administrator records a plan on behalf of a teacher. */
export function LessonPlanAdminUploadScreen(launch: SceneParams['admLessonUpload']) {
  return (
    <LessonPlanForm
      choices={formChoicesOfTeacher}
      notification="<p>School Admin has Uploaded the Schedule for Lesson Planning</p>"
      onSent={useFreshList('admLessons', 'LessonHeader', launch)}
    />
  );
}
