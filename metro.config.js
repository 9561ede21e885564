const { createHash } = require('node:crypto');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { prepareBrowserBuild } = require('./scripts/browserBuild');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');
// A module runs when something of it is used for the first time, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** They are written into the code, so what was built with others is of no use. */
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
const version = process.env.NODE_ENV === 'production' ? prepareBrowserBuild() : '';
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([version, settings]))
  .digest('hex');

/**
 * Parts of react-native-web that ours replace: its I18nManager always answers "left to right", and
 * its RefreshControl does nothing.
 */
const replaced = Object.fromEntries(
  ['I18nManager.ts', 'RefreshControl.tsx'].map((file) => [
    file.split('.')[0],
    path.join(__dirname, 'src/platform/web', file),
  ]),
);

const replacementOf = (context, name) => {
  const fromBrowserLayer =
    name.includes('react-native-web') || context.originModulePath.includes('react-native-web');
  return fromBrowserLayer ? replaced[name.slice(name.lastIndexOf('/') + 1)] : undefined;
};

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath = platform === 'web' ? replacementOf(context, name) : undefined;
  return filePath
    ? { type: 'sourceFile', filePath }
    : context.resolveRequest(context, name, platform);
};

module.exports = config;
