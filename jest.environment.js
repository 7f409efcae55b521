const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// With nothing left to do a worker ends at once: freeing its heap piece by piece takes longer than
// the half second that Jest waits for it. One that a timer or a socket keeps alive is still noticed.
process.once('beforeExit', () => process.exit());

/** A phone with the network of Node.js: Expo puts the phones' own `fetch` in place of it. */
module.exports = class extends PhoneEnvironment {
  constructor(...args) {
    super(...args);
    this.global.nodeFetch = fetch;
  }
};
