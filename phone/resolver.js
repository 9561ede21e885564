const forReactNative = require('@react-native/jest-preset/jest/resolver');
const forWorklets = require('react-native-worklets/jest/resolver');

/** Both libraries bring a resolver of their own, and only one can be named. */
module.exports = (request, options) =>
  forWorklets(request, {
    ...options,
    defaultResolver: (path, changed) =>
      forReactNative(path, { ...options, ...changed, defaultResolver: options.defaultResolver }),
  });
