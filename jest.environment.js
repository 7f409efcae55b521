const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// Exit an idle worker at once: freeing its heap takes longer than the 500 ms that Jest waits. A
// worker kept alive by a timer or socket is still reported.
process.once('beforeExit', () => process.exit());

/** The React Native environment with Node's `fetch`, which Expo would otherwise replace. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
