/*
 * Pairs a teacher's upload form with the list of what was posted, once for homework and once for
 * classwork. `UploadViewTabs` receives the keyword and two render functions.
 */
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { ClassworkTeacherListScreen, HomeworkTeacherListScreen } from './TeacherWorkList';
import { ClassworkUploadScreen, HomeworkUploadScreen } from './WorkUploadForm';
import { CLASSWORK, HOMEWORK } from './works';

/**
 * Homework alone names a `base`; the classwork tabs leave that prop unset.
 */
export const HomeworkTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword={HOMEWORK.keyword}
    base="API_BASE_LIVE_URL"
    upload={() => <HomeworkUploadScreen />}
    view={() => <HomeworkTeacherListScreen title={title} />}
  />
);

export const ClassworkTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword={CLASSWORK.keyword}
    upload={() => <ClassworkUploadScreen />}
    view={() => <ClassworkTeacherListScreen title={title} />}
  />
);
