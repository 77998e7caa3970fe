import type { SceneParams } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { ClassworkPrincipalListScreen, HomeworkPrincipalListScreen } from './InstituteWorkList';
import { CLASSWORK, HOMEWORK } from './works';

/** What teachers have posted, as the principal reads it. */
export default function ClassworkHomeworkPrincipalTabsScreen({
  title,
  InstituteID: Institute_ID,
  USER_ROLES_ID,
}: SceneParams['acdclasshomework']) {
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
          render: () => <ClassworkPrincipalListScreen title={title} />,
        },
        {
          title: t('HomeworkHeader'),
          permission: homework.of(HOMEWORK.show),
          render: () => <HomeworkPrincipalListScreen title={title} />,
        },
      ]}
    />
  );
}
