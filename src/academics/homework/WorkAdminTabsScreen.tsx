/*
 * Builds the administrator's four tabs: an upload and a view tab for classwork, then the same pair
 * for homework. Permissions are asked once for each kind of work, and each tab takes its own from
 * the answer by a name made of the keyword and an action. Both questions report failure through
 * the same alert.
 */
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Tabs } from '@/ui/Tabs';
import { ClassworkAdminListScreen, HomeworkAdminListScreen } from './InstituteWorkList';
import { ClassworkAdminUploadScreen, HomeworkAdminUploadScreen } from './WorkAdminUploadForm';
import { CLASSWORK, HOMEWORK } from './works';

/** Where an administrator posts work on behalf of teachers, and sees what has been posted. */
export default function ClassworkHomeworkAdminTabsScreen({ title }: { title: string }) {
  const onFailure = (text: string) => showAlert({ text });
  // These hooks are called one by one rather than while mapping over `works`, which keeps their
  // number and order fixed between renders.
  const homework = usePermissions(HOMEWORK.keyword, { onFailure });
  const classwork = usePermissions(CLASSWORK.keyword, { onFailure });
  // The order here is the order of the tabs. `HOMEWORK.keyword` is HOME_WORK, so its tabs look up
  // HOME_WORK_Create and HOME_WORK_Show.
  const works = [
    { work: CLASSWORK, may: classwork, Upload: ClassworkAdminUploadScreen, List: ClassworkAdminListScreen },
    { work: HOMEWORK, may: homework, Upload: HomeworkAdminUploadScreen, List: HomeworkAdminListScreen },
  ];
  return (
    <Tabs
      scroll
      tabs={works.flatMap(({ work, may, Upload, List }) => [
        {
          title: `${t(work.header)} ${t('TAB_UPLOAD_TEXT')}`,
          permission: may.of(`${work.keyword}_Create`),
          render: () => <Upload />,
        },
        {
          title: `${t(work.header)} ${t('TAB_VIEW_TEXT')}`,
          permission: may.of(`${work.keyword}_Show`),
          discard: true,
          render: () => <List title={title} />,
        },
      ])}
    />
  );
}
