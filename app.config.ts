import type { ExpoConfig } from 'expo/config';

/** The server's addresses, one environment variable each, read when a build is made. Each ends in "/". */
const ADDRESSES = [
  'TALVORE_API_LOCAL',
  'API_BASE_LIVE_URL',
  'API_BASE_LOCAL_URL',
  'DORVALE_LIVE_URL',
  'SOCKET_URL',
] as const;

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
  },
  // Photos are picked and saved, never searched or filmed.
  plugins: [
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-media-library', { granularPermissions: [] }],
  ],
  android: { package: 'school.quorvasch.client' },
  ios: { bundleIdentifier: 'school.quorvasch.client', supportsTablet: true },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
};

export default config;
