const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const webI18nManager = path.join(__dirname, 'src/platform/web/I18nManager.ts');

// react-native-web always answers "left to right"; ours reads the page's direction.
const isI18nManager = (context, name) =>
  name.endsWith('/I18nManager') &&
  (name.includes('react-native-web') || context.originModulePath.includes('react-native-web'));

config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && isI18nManager(context, name)
    ? { type: 'sourceFile', filePath: webI18nManager }
    : context.resolveRequest(context, name, platform);

module.exports = config;
