/*
 * Ties the communication screens to the names by which the app opens them. The scene table gives
 * each name its component and, for some, a title, while the type declaration says what a scene
 * must be handed when it opens. The further screens are entries by role that lead into two of
 * those scenes, the virtual classes and the live chat. A scene's name therefore has to read the
 * same in the table, in the declaration and in `opens`.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneTable } from '@/core/scenes';
import { CalendarTabsScreen } from './events/CalendarTabsScreen';
import { EventStudentListScreen } from './events/EventLists';
import { EventTeacherTabsScreen } from './events/EventTeacherTabsScreen';
import { chatAddress } from './feedback/chat';
import { FeedbackScreen } from './feedback/FeedbackScreen';
import { LiveChatScreen } from './feedback/LiveChatScreen';
import { GalleryStudentScreen } from './gallery/CategoryLists';
import { type AlbumParams, GalleryPhotosScreen } from './gallery/GalleryPhotosScreen';
import { GalleryTeacherTabsScreen } from './gallery/GalleryTeacherTabsScreen';
import { type MeetingParams, ParentMeetingDetailScreen } from './meetings/ParentMeetingDetailScreen';
import { ParentMeetingStudentListScreen } from './meetings/ParentMeetingLists';
import { ParentMeetingTeacherTabsScreen } from './meetings/ParentMeetingTeacherTabsScreen';
import { MessageDetailScreen, type MessageParams } from './messages/MessageDetailScreen';
import { MessagingTabsScreen } from './messages/MessagingTabsScreen';
import type { ComposeRecipientParams } from './messages/recipientParams';
import { SendMessageScreen } from './messages/SendMessageScreen';
import type { DemoBag } from './rooms/demos';
import { VideoRoomDemo, VirtualClassRoom } from './rooms/LiveScreens';
import { type CreateBag, VirtualClassCreateScreen } from './rooms/VirtualClassCreateScreen';
import { VirtualClassJoinScreen } from './rooms/VirtualClassJoinScreen';
import { VirtualClassListScreen } from './rooms/VirtualClassListScreen';
import type { JoinBag, VirtualClassBag } from './rooms/virtualClasses';

/**
 * Merges into the interface of the core module, for the compiler alone; nothing of it exists at
 * run time. Scenes that take no parameters from here, such as `messaging`, have no entry.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    igmain: AlbumParams;
    liveChat: { title: string };
    meetingDetails: MeetingParams;
    virtualClasses: VirtualClassBag;
    createMeeting: CreateBag;
    /**
     * `meetingData` is `unknown`, so its reader has to narrow it before use.
     */
    confereceDashboard: JoinBag & { meetingData?: unknown };
    videocalling: JoinBag;
    videoRoomDemo: DemoBag;
    sends: ComposeRecipientParams;
    conversion: MessageParams;
  }
}

/**
 * `satisfies` checks the entries against `SceneTable` but keeps the exact keys in the type, which
 * an annotation would widen.
 */
export const communicationScenes = {
  feedback: { title: 'FeedBack_Header', screen: FeedbackScreen },
  liveChat: { title: 'Chat_Support_Drawer', screen: LiveChatScreen },

  messaging: { screen: MessagingTabsScreen },
  sends: { title: 'COMPOSE_TAB_TEXT', screen: SendMessageScreen },
  conversion: { title: 'CONVERSION_HEADER_TITLE', screen: MessageDetailScreen },

  imggallery: { screen: GalleryTeacherTabsScreen },
  imgstudent: { screen: GalleryStudentScreen },
  igmain: { screen: GalleryPhotosScreen },

  calendar: { title: 'CalendarHeader', screen: CalendarTabsScreen },
  events: { screen: EventTeacherTabsScreen },
  stdevents: { screen: EventStudentListScreen },

  pmt: { screen: ParentMeetingTeacherTabsScreen },
  ptmstudent: { screen: ParentMeetingStudentListScreen },
  meetingDetails: { screen: ParentMeetingDetailScreen },
  virtualClasses: { screen: VirtualClassListScreen },
  createMeeting: { screen: VirtualClassCreateScreen },
  confereceDashboard: { screen: VirtualClassJoinScreen },
  videocalling: { screen: VirtualClassRoom },
  videoRoomDemo: { screen: VideoRoomDemo },
} satisfies SceneTable;

const chat: FurtherScreen = {
  title: 'Chat_Support_Drawer',
  opens: 'liveChat',
  roles: ['SCH_STUDENT', 'SCH_PARENT', 'SCH_TEACHER', 'SCH_PRINCIPAL', 'SCH_ADMIN', 'SECURITY_OFFICER'],
};

/**
 * Spelled as the fields of `VirtualClassBag`, since the list screen's parameters have that type.
 */
const inClass = ['users_id', 'Name', 'profileimage', 'academic_year_id', 'institute_id', 'Language_CODE'] as const;

/**
 * One entry for each role, because `userType` decides what `meetingsRequest` asks. 'Student' takes
 * the student path with `std_id`, `class_id` and `section_id`; 'Teacher' adds `employeeID` and
 * `department_id` to the staff query; 'ADMIN' sends the staff query alone. A field dropped here
 * would reach that request as undefined.
 */
const classes: FurtherScreen[] = [
  {
    title: 'VirtualClass',
    opens: 'virtualClasses',
    roles: ['SCH_TEACHER'],
    bag: inClass,
    named: { employeeID: 'Employee_ID', department_id: 'streamid' },
    fixed: { userType: 'Teacher' },
  },
  {
    title: 'VirtualClass',
    opens: 'virtualClasses',
    roles: ['SCH_STUDENT'],
    bag: [...inClass, 'std_id', 'section_id'],
    named: { class_id: 'classID' },
    fixed: { userType: 'Student' },
  },
  {
    title: 'VirtualClass',
    opens: 'virtualClasses',
    roles: ['SCH_ADMIN'],
    bag: inClass,
    fixed: { userType: 'ADMIN' },
  },
];

/**
 * `chatAddress` is asked once, as the module loads: with an address there are four entries, the
 * chat last, otherwise three. The `liveChat` scene stays in the table either way.
 */
export const communicationFurther: FurtherScreen[] = [...classes, ...(chatAddress() ? [chat] : [])];
