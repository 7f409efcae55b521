const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** The React Native environment with Node's `fetch`, which Expo would otherwise replace. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
