import type { FurtherScreen } from '@/core/furtherScreens';
import type { SceneTable } from '@/core/scenes';
import { chatAddress } from './feedback/chat';
import { FeedbackScreen } from './feedback/FeedbackScreen';
import { LiveChatScreen } from './feedback/LiveChatScreen';
import { GalleryStudentScreen } from './gallery/CategoryLists';
import { type AlbumParams, GalleryPhotosScreen } from './gallery/GalleryPhotosScreen';
import { GalleryTeacherTabsScreen } from './gallery/GalleryTeacherTabsScreen';
import { MessageDetailScreen, type MessageParams } from './messages/MessageDetailScreen';
import { MessagingTabsScreen } from './messages/MessagingTabsScreen';
import type { ComposeRecipientParams } from './messages/recipientParams';
import { SendMessageScreen } from './messages/SendMessageScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    igmain: AlbumParams;
    liveChat: { title: string };
    sends: ComposeRecipientParams;
    conversion: MessageParams;
  }
}

export const communicationScenes: SceneTable = {
  feedback: { title: 'FeedBack_Header', screen: FeedbackScreen },
  liveChat: { title: 'Chat_Support_Drawer', screen: LiveChatScreen },

  messaging: { screen: MessagingTabsScreen },
  sends: { title: 'COMPOSE_TAB_TEXT', screen: SendMessageScreen },
  conversion: { title: 'CONVERSION_HEADER_TITLE', screen: MessageDetailScreen },

  imggallery: { screen: GalleryTeacherTabsScreen },
  imgstudent: { screen: GalleryStudentScreen },
  igmain: { screen: GalleryPhotosScreen },
};

const chat: FurtherScreen = {
  title: 'Chat_Support_Drawer',
  opens: 'liveChat',
  roles: ['SCH_STUDENT', 'SCH_PARENT', 'SCH_TEACHER', 'SCH_PRINCIPAL', 'SCH_ADMIN', 'SECURITY_OFFICER'],
};

export const communicationFurther: FurtherScreen[] = chatAddress() ? [chat] : [];
