import type { SceneParams } from '@/core/scenes';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { TaskPrincipalUploadScreen, TaskUploadScreen } from './TaskForm';
import { TaskAdminListScreen, TaskPrincipalListScreen, TaskTeacherListScreen } from './TaskList';

/** Where staff give tasks, and see how far they are. Each role has a form and a list of its own. */
export default function TaskStaffTabsScreen({ title, role }: SceneParams['task']) {
  const Upload = role === 'SCH_PRINCIPAL' ? TaskPrincipalUploadScreen : TaskUploadScreen;
  const List =
    role === 'SCH_PRINCIPAL'
      ? TaskPrincipalListScreen
      : role === 'SCH_ADMIN'
        ? TaskAdminListScreen
        : TaskTeacherListScreen;
  return <UploadViewTabs keyword="TASK_LIST" upload={() => <Upload />} view={() => <List title={title} />} />;
}
