import type { TileScenes } from '@/core/launchParams';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { ClassworkTeacherListScreen, HomeworkTeacherListScreen } from './TeacherWorkList';
import { ClassworkUploadScreen, HomeworkUploadScreen } from './WorkUploadForm';
import { CLASSWORK, HOMEWORK } from './works';

type Launch = TileScenes['homework'];

export const HomeworkTeacherTabsScreen = (launch: Launch) => (
  <UploadViewTabs
    launch={launch}
    keyword={HOMEWORK.keyword}
    base="API_BASE_LIVE_URL"
    upload={() => <HomeworkUploadScreen />}
    view={() => <HomeworkTeacherListScreen title={launch.title} />}
  />
);

export const ClassworkTeacherTabsScreen = (launch: Launch) => (
  <UploadViewTabs
    launch={launch}
    keyword={CLASSWORK.keyword}
    upload={() => <ClassworkUploadScreen />}
    view={() => <ClassworkTeacherListScreen title={launch.title} />}
  />
);
