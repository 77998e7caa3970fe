import type { SceneTable } from '@/core/scenes';

declare module '@/core/scenes' {
  interface SceneParams {
    loading: undefined;
    login: undefined;
    forgotpass: undefined;
    forgotpassword: undefined;
    imageview: { image: string };
    pdfviewer: { document: string };
  }
}

export const shellScenes: SceneTable = {
  loading: { load: () => import('./SplashScreen'), ownHeader: true },
  login: { load: () => import('./login/LoginScreen'), ownHeader: true },
  forgotpass: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  forgotpassword: { title: 'forgotHeader', load: () => import('./login/ForgotPasswordScreen') },
  imageview: { load: () => import('./viewers/ImageViewerScreen') },
  pdfviewer: { load: () => import('./viewers/PdfViewerScreen') },
};
