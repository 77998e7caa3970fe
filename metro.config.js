const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The settings are written into the scripts, so a build with others must not reuse them.
config.cacheVersion = [
  'TALVORE_API_LOCAL',
  'API_BASE_LIVE_URL',
  'API_BASE_LOCAL_URL',
  'DORVALE_LIVE_URL',
  'SOCKET_URL',
  'LOGIN_STRING_SUFFIX',
]
  .map((name) => process.env[name] ?? '')
  .join(' ');
module.exports = config;
