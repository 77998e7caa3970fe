/*
 * Gives the principal two reading tabs, classwork first and then homework, with no upload. Each
 * tab is tied to the _Show permission of its kind of work, and both permission requests share one
 * failure alert.
 */
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Tabs } from '@/ui/Tabs';
import { ClassworkPrincipalListScreen, HomeworkPrincipalListScreen } from './InstituteWorkList';
import { CLASSWORK, HOMEWORK } from './works';

/** What teachers have posted, as the principal reads it. */
export default function ClassworkHomeworkPrincipalTabsScreen({ title }: { title: string }) {
  const onFailure = (text: string) => showAlert({ text });
  const homework = usePermissions(HOMEWORK.keyword, { onFailure });
  const classwork = usePermissions(CLASSWORK.keyword, { onFailure });
  // The titles repeat the text keys held in `CLASSWORK.header` and `HOMEWORK.header`, so renaming
  // a key means changing it here as well.
  return (
    <Tabs
      tabs={[
        {
          title: t('ClasswokrHeader'),
          permission: classwork.of(`${CLASSWORK.keyword}_Show`),
          render: () => <ClassworkPrincipalListScreen title={title} />,
        },
        {
          title: t('HomeworkHeader'),
          permission: homework.of(`${HOMEWORK.keyword}_Show`),
          render: () => <HomeworkPrincipalListScreen title={title} />,
        },
      ]}
    />
  );
}
