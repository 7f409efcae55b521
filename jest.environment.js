const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

/** A phone with the network of Node.js: Expo puts the phones' own `fetch` in place of it. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
