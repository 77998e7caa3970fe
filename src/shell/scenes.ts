import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';
import type { NotificationRecord } from './notifications/notifications';
import type { Guardian, GuardianLaunch } from './profile/GuardianScreen';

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
      objs: NotificationRecord[];
      user_id?: Id;
      userID?: Id;
      academic_year_id?: Id;
      institute_id?: Id;
      login_type: string;
    };
    notificationView: { typenew: string; title: string; description?: string | null; user_id?: Id };
    guardian: GuardianLaunch;
    parentdetail: GuardianLaunch & Guardian;
    faq: undefined;
    feedback: undefined;
    onilneAdmission: { Institute_ID?: Id; academic_year_id?: Id };
    settings: undefined;
  }
}

export const shellScenes: SceneTable = {
  Dash: { load: () => import('./dashboard/Dashboard'), ownHeader: true, drawer: true },
  loading: { load: () => import('./SplashScreen'), ownHeader: true },
  login: { load: () => import('./login/LoginScreen'), ownHeader: true },
  forgotpass: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  forgotpassword: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  imageview: { load: () => import('./viewers/ImageViewerScreen') },
  pdfviewer: { load: () => import('./viewers/PdfViewerScreen') },
  profile: { load: () => import('./profile/ProfileScreen') },
  guardian: { load: () => import('./profile/GuardianScreen'), ownHeader: true },
  parentdetail: { load: () => import('./profile/GuardianDetailScreen'), ownHeader: true },
  settings: { title: 'SettingsHeader', load: () => import('./settings/SettingsScreen') },
  notifications: { load: () => import('./notifications/NotificationListScreen') },
  notificationDetail: { load: () => import('./notifications/NotificationDetailScreen') },
  notificationView: { load: () => import('./notifications/NotificationViewScreen') },
  faq: { load: () => import('./FaqScreen'), ownHeader: true },
};
