// Jest takes one resolver, and both React Native and its worklets bring their own.
const reactNative = require("@react-native/jest-preset/jest/resolver");
const worklets = require("react-native-worklets/jest/resolver");

module.exports = (path, options) =>
  reactNative(path, {
    ...options,
    defaultResolver: (request, next) =>
      worklets(request, { ...next, defaultResolver: options.defaultResolver }),
  });
