const { getDefaultConfig } = require('expo/metro-config');

// Leaves out of the scripts what nothing uses. That takes half a minute more; a build that is in a hurry sets them to 0.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';

const config = getDefaultConfig(__dirname);
// The settings are written into the scripts, so a build with others must not reuse them.
config.cacheVersion = [
  'TALVORE_API_LOCAL',
  'API_BASE_LIVE_URL',
  'API_BASE_LOCAL_URL',
  'DORVALE_LIVE_URL',
  'SOCKET_URL',
  'LOGIN_STRING_SUFFIX',
  'FEEDBACK_ADDRESS',
  'CHAT_PAGE',
  'CHAT_LICENCE',
  'CHAT_CLIENT_ID',
  'CHAT_REDIRECT_URL',
  'PAYMENT_PAGE_URL',
  'SIGNATURE_IMAGE_URL',
  'ICE_STUN_URL',
  'ICE_TURN_URL',
  'ICE_TURN_USERNAME',
  'ICE_TURN_CREDENTIAL',
  'VIDEO_DEMO_URL',
  'VIDEO_DEMO_ALT_URL',
  'VIDEO_DEMO_LAN_URL',
  'VIDEO_DEMO_LAN_STUN_URL',
  'CHART_DEMO_URL',
  'CHART_DEMO_USERNAME',
  'CHART_DEMO_PASSWORD',
]
  .map((name) => process.env[name] ?? '')
  .join(' ');
// Two clients stand in this code base; a build holds one of them.
if (process.env.EXPO_PUBLIC_CLIENT === 'older')
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? './src/older/entry' : name, platform);
config.resolver.assetExts.push('wasm'); // the browser's reader of QR codes
module.exports = config;
