import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { EventTeacherListScreen } from './EventLists';
import { EventUploadScreen } from './EventUploadScreen';

/** Staff enter the school's holidays and events, and look at them. */
export const EventTeacherTabsScreen = () => (
  <UploadViewTabs
    keyword="ADD_EVENTS"
    titles={['ADD_EVENT_TEXT', 'VIEW_EVENT_TEXT']}
    upload={() => <EventUploadScreen />}
    view={() => <EventTeacherListScreen />}
  />
);
