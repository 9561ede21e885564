const forReactNative = require('@react-native/jest-preset/jest/resolver');
const forWorklets = require('react-native-worklets/jest/resolver');

/** Jest accepts only one resolver, so this one combines those of React Native and of worklets. */
module.exports = (request, options) =>
  forWorklets(request, {
    ...options,
    defaultResolver: (path, changed) =>
      forReactNative(path, { ...options, ...changed, defaultResolver: options.defaultResolver }),
  });
