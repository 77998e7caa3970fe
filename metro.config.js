const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

// Leaves out of the scripts what nothing uses. That takes half a minute more; a build that is in a hurry sets them to 0.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';

const config = getDefaultConfig(__dirname);
// The settings of app.config.ts are written into the scripts, so a build with others must not reuse them.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);
// Two clients stand in this code base; a build holds one of them.
if (process.env.EXPO_PUBLIC_CLIENT === 'older')
  config.resolver.resolveRequest = (context, name, platform) =>
    context.resolveRequest(context, name === './src/app/entry' ? './src/older/entry' : name, platform);
config.resolver.assetExts.push('wasm'); // the browser's reader of QR codes
module.exports = config;
