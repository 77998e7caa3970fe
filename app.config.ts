import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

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

/** What an iPhone says when it asks for one of these. */
const CAMERA =
  'The camera takes photos for homework, forms and identity cards, reads cards at the gate, and shows you in virtual classes.';
const MICROPHONE = 'The microphone lets others hear you in virtual classes.';
const PHOTOS =
  'Photos from your library can be sent with homework, forms and messages, and pictures from school are saved there.';

/** Texts may run from the right; the layout stays. Android asks its manifest, which each build generates anew. */
const neverMirrored: ConfigPlugin = (config) =>
  withAndroidManifest(config, (built) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(built.modResults).$['android:supportsRtl'] = 'false';
    return built;
  });

/**
 * Servers within the building that are named by an "http://" address. Phones refuse all others, and Android ends a client
 * whose list names one of them twice.
 */
const unencrypted = new Set(
  [
    ...ADDRESSES,
    'PAYMENT_PAGE_URL',
    'CHAT_PAGE',
    'SIGNATURE_IMAGE_URL',
    'VIDEO_DEMO_URL',
    'VIDEO_DEMO_ALT_URL',
    'VIDEO_DEMO_LAN_URL',
    'CHART_DEMO_URL',
  ].flatMap((name) => (/^http:/i.test(process.env[name] ?? '') ? new URL(process.env[name]!).hostname : [])),
);

const securityOf = (rules: string) =>
  `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>${rules}</network-security-config>\n`;

/** While the client is being developed, phones reach whatever serves its scripts. */
const BUNDLER = '<base-config cleartextTrafficPermitted="true" />';

/** Lets Android phones reach those servers. */
const unencryptedHosts: ConfigPlugin = (config) =>
  withDangerousMod(
    withAndroidManifest(config, (built) => {
      AndroidConfig.Manifest.getMainApplicationOrThrow(built.modResults).$['android:networkSecurityConfig'] =
        '@xml/network_security_config';
      return built;
    }),
    [
      'android',
      (built) => {
        const hosts = [...unencrypted].map((host) => `<domain>${host}</domain>`).join('');
        const kinds = {
          main: hosts && `<domain-config cleartextTrafficPermitted="true">${hosts}</domain-config>`,
          debug: BUNDLER,
          debugOptimized: BUNDLER,
        };
        for (const [kind, rules] of Object.entries(kinds)) {
          const folder = join(built.modRequest.platformProjectRoot, 'app/src', kind, 'res/xml');
          mkdirSync(folder, { recursive: true });
          writeFileSync(join(folder, 'network_security_config.xml'), securityOf(rules));
        }
        return built;
      },
    ],
  );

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
    // A headset is looked for when a virtual class begins.
    permissions: ['android.permission.BLUETOOTH_CONNECT'],
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: {
    bundleIdentifier: 'school.quorvasch.client',
    supportsTablet: true,
    infoPlist: {
      NSAppTransportSecurity: {
        NSAllowsLocalNetworking: true,
        NSExceptionDomains: Object.fromEntries(
          [...unencrypted].map((host) => [host, { NSExceptionAllowsInsecureHTTPLoads: true }]),
        ),
      },
      NSLocalNetworkUsageDescription:
        'Within one building, your phone reaches the school’s server and the others of a virtual class directly.',
    },
  },
  plugins: [
    ['expo-splash-screen', { image: './assets/splash-icon.png', imageWidth: 200, backgroundColor: THEME }],
    ['expo-status-bar', { style: 'light' }], // clock and battery stand on that colour in every scene
    [
      'expo-notifications',
      { icon: './assets/ic_veltmoor.png', color: '#FF0000', enableBackgroundRemoteNotifications: true },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-localization', { supportsRTL: false, allowDynamicLocaleChangesAndroid: false }],
    // Photos are picked and saved, never searched.
    ['expo-image-picker', { photosPermission: PHOTOS, cameraPermission: CAMERA, microphonePermission: MICROPHONE }],
    ['expo-camera', { cameraPermission: CAMERA, microphonePermission: MICROPHONE, recordAudioAndroid: false }],
    ['expo-media-library', { photosPermission: PHOTOS, savePhotosPermission: PHOTOS, granularPermissions: [] }],
    // The video rooms need camera and microphone.
    ['@config-plugins/react-native-webrtc', { cameraPermission: CAMERA, microphonePermission: MICROPHONE }],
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

export default unencryptedHosts(neverMirrored(config));
