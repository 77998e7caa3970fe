import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { ParentMeetingTeacherListScreen } from './ParentMeetingLists';
import { ParentMeetingUploadScreen } from './ParentMeetingUploadScreen';

/** A teacher invites parents to a meeting, and finds the meetings so far. */
export const ParentMeetingTeacherTabsScreen = ({ title }: { title: string }) => (
  <UploadViewTabs
    keyword="PARENTS_TEACHER_MEETING_PTM"
    titles={['PMT_UPLOAD_TAB_TEXT', 'PMT_VIEW_TAB_TEXT']}
    upload={() => <ParentMeetingUploadScreen />}
    view={() => <ParentMeetingTeacherListScreen title={title} />}
  />
);
