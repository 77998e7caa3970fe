import type { SceneParams } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { ClassworkPrincipalListScreen, HomeworkPrincipalListScreen } from './InstituteWorkList';
import { CLASSWORK, HOMEWORK } from './works';

/** What teachers have posted, as the principal reads it. */
export default function ClassworkHomeworkPrincipalTabsScreen(launch: SceneParams['acdclasshomework']) {
  const { title, InstituteID: Institute_ID, USER_ROLES_ID, Employee_ID: EmployeeId } = launch;
  useTitleBar({ title });
  const onFailure = (text: string) => showAlert({ text });
  const homework = usePermissions({ keyword: HOMEWORK.keyword, Institute_ID, USER_ROLES_ID, onFailure });
  const classwork = usePermissions({ keyword: CLASSWORK.keyword, Institute_ID, USER_ROLES_ID, onFailure });
  return (
    <Tabs
      tabs={[
        {
          title: t('ClasswokrHeader'),
          permission: classwork.of(CLASSWORK.show),
          render: () => <ClassworkPrincipalListScreen {...launch} EmployeeId={EmployeeId} />,
        },
        {
          title: t('HomeworkHeader'),
          permission: homework.of(HOMEWORK.show),
          render: () => <HomeworkPrincipalListScreen {...launch} EmployeeId={EmployeeId} />,
        },
      ]}
    />
  );
}
