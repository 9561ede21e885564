const { directImports, importTogether } = require('./scripts/browserBuild');

const isForBrowser = (caller) => caller?.platform === 'web';
const isBuild = (caller) => caller?.isDev === false;

module.exports = (api) => {
  const isBrowser = api.caller(isForBrowser);
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          // It stays off: models read the store when they are called.
          'react-compiler': false,
          web: { worklets: false, reanimated: false },
        },
      ],
    ],
    plugins: [
      // Browsers have no second thread for animations, so they need no copies of the code for it.
      ...(isBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : []),
      ...(isBrowser && api.caller(isBuild) ? [directImports, importTogether] : []),
    ],
  };
};
