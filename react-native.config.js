const { existsSync } = require('node:fs');
const { join } = require('node:path');

// Android Studio and CocoaPods run this without the settings, which `nativeSdks` reads.
const settingsFile = join(__dirname, '.env');
if (existsSync(settingsFile)) process.loadEnvFile(settingsFile);

const { omittedPackages } = require('./scripts/nativeSdks');

const UNLINKED = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    // iOS uses expo-apple-authentication.
    '@invertase/react-native-apple-authentication': { platforms: { ios: null } },
    ...Object.fromEntries(omittedPackages.map((name) => [name, UNLINKED])),
  },
};
