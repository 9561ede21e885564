const { createHash } = require('node:crypto');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { prepareBrowserBuild } = require('./scripts/browserBuild');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');
// Modules run when they are first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** These values are compiled into the code, so the cache is only valid for the same values. */
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
const version = process.env.NODE_ENV === 'production' ? prepareBrowserBuild() : '';
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([version, settings]))
  .digest('hex');

/**
 * Modules of react-native-web that are replaced: its `I18nManager` always reports left to right,
 * and its `RefreshControl` does nothing.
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
