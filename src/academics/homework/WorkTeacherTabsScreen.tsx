import type { TileScenes } from '@/core/launchParams';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { ClassworkTeacherListScreen, HomeworkTeacherListScreen } from './TeacherWorkList';
import { ClassworkUploadScreen, HomeworkUploadScreen } from './WorkUploadForm';
import { CLASSWORK, HOMEWORK } from './works';

type Launch = TileScenes['homework'];

const forList = ({ title, academic_year_id, Employee_ID, Departments, Institute_ID, userid }: Launch) => ({
  title,
  academic_year_id,
  EmployeeId: Employee_ID,
  Departments,
  instituteID: Institute_ID,
  userId: userid,
});

export const HomeworkTeacherTabsScreen = (launch: Launch) => (
  <UploadViewTabs
    launch={launch}
    keyword={HOMEWORK.keyword}
    base="API_BASE_LIVE_URL"
    upload={() => <HomeworkUploadScreen />}
    view={() => <HomeworkTeacherListScreen {...forList(launch)} />}
  />
);

export const ClassworkTeacherTabsScreen = (launch: Launch) => (
  <UploadViewTabs
    launch={launch}
    keyword={CLASSWORK.keyword}
    upload={() => <ClassworkUploadScreen />}
    view={() => <ClassworkTeacherListScreen {...forList(launch)} />}
  />
);
