import type { TileScenes } from '@/core/launchParams';
import type { BaseAddress } from '@/core/settings';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { ClassworkTeacherListScreen, HomeworkTeacherListScreen } from './TeacherWorkList';
import { ClassworkUploadScreen, HomeworkUploadScreen } from './WorkUploadForm';
import { CLASSWORK, HOMEWORK, type Work } from './works';

type Launch = TileScenes['homework'];

interface Props {
  work: Work;
  base: BaseAddress;
  Upload: typeof HomeworkUploadScreen;
  List: typeof HomeworkTeacherListScreen;
}

/** Where a teacher posts work to a class, and sees what has been posted. */
function WorkTeacherTabs({ work, base, Upload, List, ...launch }: Props & Launch) {
  const { title, Institute_ID, USER_ROLES_ID, academic_year_id, Employee_ID: EmployeeId } = launch;
  useTitleBar({ title });
  const permission = usePermissions({ keyword: work.keyword, Institute_ID, USER_ROLES_ID, base });
  return (
    <Tabs
      tabs={[
        {
          title: t('TAB_UPLOAD_TEXT'),
          permission: permission.of(work.create),
          render: () => <Upload {...launch} EmployeeId={EmployeeId} />,
        },
        {
          title: t('TAB_VIEW_TEXT'),
          permission: permission.of(work.show),
          render: () => (
            <List
              title={title}
              academic_year_id={academic_year_id}
              EmployeeId={EmployeeId}
              Departments={launch.Departments}
              instituteID={Institute_ID}
              userId={launch.userid}
            />
          ),
        },
      ]}
    />
  );
}

export const HomeworkTeacherTabsScreen = (launch: Launch) => (
  <WorkTeacherTabs
    work={HOMEWORK}
    base="API_BASE_LIVE_URL"
    Upload={HomeworkUploadScreen}
    List={HomeworkTeacherListScreen}
    {...launch}
  />
);

export const ClassworkTeacherTabsScreen = (launch: Launch) => (
  <WorkTeacherTabs
    work={CLASSWORK}
    base="TALVORE_API_LOCAL"
    Upload={ClassworkUploadScreen}
    List={ClassworkTeacherListScreen}
    {...launch}
  />
);
