import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';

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
    feedback: undefined;
    onilneAdmission: { Institute_ID?: Id; academic_year_id?: Id };
    settings: undefined;
  }
}

export const shellScenes: SceneTable = {
  Dash: { load: () => import('./dashboard/Dashboard'), ownHeader: true },
  loading: { load: () => import('./SplashScreen'), ownHeader: true },
  login: { load: () => import('./login/LoginScreen'), ownHeader: true },
  forgotpass: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  forgotpassword: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  imageview: { load: () => import('./viewers/ImageViewerScreen') },
  pdfviewer: { load: () => import('./viewers/PdfViewerScreen') },
};
