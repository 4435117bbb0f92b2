const resolveReactNative = require('@react-native/jest-preset/jest/resolver');
const resolveWorklets = require('react-native-worklets/jest/resolver');

/** Jest takes one resolver, and both packages need theirs. */
module.exports = (request, options) =>
  resolveWorklets(request, {
    ...options,
    defaultResolver: (path, chosen) =>
      resolveReactNative(path, { ...chosen, defaultResolver: options.defaultResolver }),
  });
