import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** The server's addresses, one environment variable each, read when a build is made. Each ends in "/". */
const ADDRESSES = [
  'TALVORE_API_LOCAL',
  'API_BASE_LIVE_URL',
  'API_BASE_LOCAL_URL',
  'DORVALE_LIVE_URL',
  'SOCKET_URL',
] as const;

/** Scripts over the air: only from this address, and only when signed with this certificate's key. */
const { UPDATES_URL, UPDATES_CERTIFICATE, EXPO_PUBLIC_CLIENT } = process.env;

/** The school's colour behind its icon and its first picture. */
const THEME = '#003355';

/** Texts may run from the right; the layout stays. Android asks its manifest, which each build generates anew. */
const neverMirrored: ConfigPlugin = (config) =>
  withAndroidManifest(config, (built) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(built.modResults).$['android:supportsRtl'] = 'false';
    return built;
  });

const config: ExpoConfig = {
  name: 'quorvasch',
  slug: 'quorvasch',
  version: '1.0.0',
  scheme: 'quorvasch',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  experiments: { reactCompiler: true },
  extra: {
    // What a sign-out that the client makes by itself puts behind the user's register number.
    loginStringSuffix: process.env.LOGIN_STRING_SUFFIX ?? '_9212183298169',
    addresses: Object.fromEntries(ADDRESSES.map((name) => [name, process.env[name] || '/'])),
    // Who reads the users' feedback, and the school's account at a live-chat service. Without them neither is there.
    feedbackAddress: process.env.FEEDBACK_ADDRESS ?? '',
    chat: {
      page: process.env.CHAT_PAGE ?? '',
      licence: process.env.CHAT_LICENCE ?? '',
      clientId: process.env.CHAT_CLIENT_ID ?? '',
      redirectUrl: process.env.CHAT_REDIRECT_URL ?? '',
    },
    // The signature on students' identity cards. Without it there is room to sign.
    signatureImage: process.env.SIGNATURE_IMAGE_URL ?? '',
    // Where the payment gateway takes payments. Without it fees can't be paid online.
    paymentPage: process.env.PAYMENT_PAGE_URL ?? '',
    // How devices find each other in a video room beyond their own network.
    relays: {
      stunUrl: process.env.ICE_STUN_URL ?? '',
      turnUrl: process.env.ICE_TURN_URL ?? '',
      turnUsername: process.env.ICE_TURN_USERNAME ?? '',
      turnCredential: process.env.ICE_TURN_CREDENTIAL ?? '',
    },
    // The servers of the calls between two devices, by which one tries whether video works.
    videoDemo: {
      server: process.env.VIDEO_DEMO_URL ?? '',
      altServer: process.env.VIDEO_DEMO_ALT_URL ?? '',
      lanServer: process.env.VIDEO_DEMO_LAN_URL ?? '',
      lanStunUrl: process.env.VIDEO_DEMO_LAN_STUN_URL ?? '',
    },
    // The account by which the demonstration of a chart signs in to an outside service. It does so only with all three.
    chartDemo: {
      service: process.env.CHART_DEMO_URL ?? '',
      username: process.env.CHART_DEMO_USERNAME ?? '',
      password: process.env.CHART_DEMO_PASSWORD ?? '',
    },
  },
  android: {
    package: 'school.quorvasch.client',
    // Messages reach Android phones only in builds that carry this file of the school's own push account.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: THEME },
  },
  ios: { bundleIdentifier: 'school.quorvasch.client', supportsTablet: true },
  plugins: [
    ['expo-splash-screen', { image: './assets/splash-icon.png', imageWidth: 200, backgroundColor: THEME }],
    [
      'expo-notifications',
      { icon: './assets/ic_veltmoor.png', color: '#FF0000', enableBackgroundRemoteNotifications: true },
    ],
    'expo-secure-store',
    ['expo-localization', { supportsRTL: false, allowDynamicLocaleChangesAndroid: false }],
    // Photos are picked and saved, never searched.
    'expo-image-picker',
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-media-library', { granularPermissions: [] }],
    // The video rooms need camera and microphone.
    '@config-plugins/react-native-webrtc',
  ],
  runtimeVersion: { policy: 'appVersion' },
  updates:
    // The earlier client has none: it would start the current one's scripts, since one replaces the other on a phone.
    UPDATES_URL && UPDATES_CERTIFICATE && EXPO_PUBLIC_CLIENT !== 'older'
      ? {
          url: UPDATES_URL,
          codeSigningCertificate: UPDATES_CERTIFICATE,
          codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
          checkAutomatically: 'NEVER',
        }
      : { enabled: false },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
};

export default neverMirrored(config);
