/*
 * Puts writing a circular and reading the sent ones side by side as two tabs, passing the user
 * type to the first and the title to the second.
 */
import type { SceneParams } from '@/core/scenes';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { CircularStaffListScreen } from './CircularStaffLists';
import { CircularUploadScreen } from './CircularUploadScreens';

export const CircularStaffTabsScreen = ({ title, usertype }: SceneParams['circuler']) => (
  <UploadViewTabs
    keyword="CIRCULAR"
    base="API_BASE_LIVE_URL"
    upload={() => <CircularUploadScreen usertype={usertype} />}
    view={() => <CircularStaffListScreen title={title} />}
  />
);
