const { omittedPackages } = require('./scripts/nativeSdks');

const UNLINKED = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    // iOS uses expo-apple-authentication.
    '@invertase/react-native-apple-authentication': { platforms: { ios: null } },
    ...Object.fromEntries(omittedPackages.map((name) => [name, UNLINKED])),
  },
};
