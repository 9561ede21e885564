const platformOf = (caller) => caller?.platform;

module.exports = (api) => {
  const isBrowser = api.caller(platformOf) === 'web';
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
    // Browsers have no second thread for animations, so they need no copies of the code for it.
    plugins: isBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
  };
};
