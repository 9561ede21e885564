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
          // The compiler would cache what models return, but models read the store on each call.
          'react-compiler': false,
          web: { worklets: false, reanimated: false },
        },
      ],
    ],
    plugins: [
      // On phones, worklets include their code as text for the UI thread. Browsers have no such
      // thread.
      ...(isBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : []),
      ...(isBrowser && api.caller(isBuild) ? [directImports, importTogether] : []),
    ],
  };
};
