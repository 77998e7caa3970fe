/*
 * Ties scene names to the screens that draw them, and to the parameters each name takes. The types
 * are merged into the shared SceneParams, which screens use for their props and for opening one
 * another; the table says at run time what to draw. A renamed scene or changed parameter has to be
 * followed in both, and in the screens that open it.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';
import Dashboard from './dashboard/Dashboard';
import FaqScreen from './FaqScreen';
import FurtherScreensScreen from './FurtherScreensScreen';
import ForgotPasswordScreen from './login/ForgotPasswordScreen';
import NotificationDetailScreen from './notifications/NotificationDetailScreen';
import NotificationListScreen from './notifications/NotificationListScreen';
import NotificationViewScreen from './notifications/NotificationViewScreen';
import type { NotificationRecord } from './notifications/notifications';
import GuardianDetailScreen from './profile/GuardianDetailScreen';
import type { Guardian, GuardianLaunch } from './profile/GuardianScreen';
import GuardianScreen from './profile/GuardianScreen';
import ProfileScreen from './profile/ProfileScreen';
import SettingsScreen from './settings/SettingsScreen';
import ImageViewerScreen from './viewers/ImageViewerScreen';
import PdfViewerScreen from './viewers/PdfViewerScreen';

/**
 * Declaration merging: these names are added to the interface in that module, and other modules
 * can add theirs the same way. A scene typed undefined takes no parameters.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    loading: undefined;
    login: undefined;
    forgotpass: undefined;
    forgotpassword: undefined;
    imageview: { image: string };
    pdfviewer: { document: string };
    Dash: undefined;
    notifications: { userID?: Id; academic_year_id?: Id; instituteID?: Id; usertype: string };
    notificationDetail: {
      types: string;
      /**
       * Whole records and not ids, because the detail scene draws them without fetching.
       */
      objs: NotificationRecord[];
      user_id?: Id;
      userID?: Id;
      academic_year_id?: Id;
      institute_id?: Id;
      login_type: string;
    };
    notificationView: { typenew: string; title: string; description?: string | null; user_id?: Id };
    guardian: GuardianLaunch;
    /**
     * The intersection matches what GuardianScreen passes, the student's fields and one guardian's
     * in a single flat object.
     */
    parentdetail: GuardianLaunch & Guardian;
    faq: undefined;
    feedback: undefined;
    onilneAdmission: { Institute_ID?: Id; academic_year_id?: Id };
    settings: undefined;
    further: { lines: FurtherScreen[] };
  }
}

/**
 * With satisfies each entry is checked against SceneTable while the exact keys stay known to the
 * compiler; an annotation would widen them. The notification scenes carry no title here because
 * they set it themselves through useTitleBar, and the two guardian scenes draw their own
 * ScreenHeader.
 */
export const shellScenes = {
  Dash: { screen: Dashboard, ownHeader: true, drawer: true },
  forgotpassword: { title: 'forgotHeader', screen: ForgotPasswordScreen },
  imageview: { title: 'IMAGE_VIEWER_TEXT', screen: ImageViewerScreen },
  pdfviewer: { screen: PdfViewerScreen },
  profile: { title: 'ProfileHeader', screen: ProfileScreen },
  guardian: { screen: GuardianScreen, ownHeader: true },
  parentdetail: { screen: GuardianDetailScreen, ownHeader: true },
  settings: { title: 'SettingsHeader', screen: SettingsScreen },
  further: { title: 'View_More', screen: FurtherScreensScreen },
  notifications: { screen: NotificationListScreen },
  notificationDetail: { screen: NotificationDetailScreen },
  notificationView: { screen: NotificationViewScreen },
  faq: { screen: FaqScreen, ownHeader: true },
} satisfies SceneTable;
