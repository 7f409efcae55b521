// A config plugin for what react-native.config.js can't leave out: the Expo modules of omitted SDKs.
const { withPodfile, withRunOnce } = require('expo/config-plugins');
const { omittedPackages } = require('./nativeSdks');
const replaceLine = require('./replaceLine');

const excludeOmitted = replaceLine(
  withPodfile,
  /^( *)use_expo_modules!.*$/m,
  `$1use_expo_modules!(exclude: ${JSON.stringify(omittedPackages)})`,
);

module.exports = function withoutSdks(config) {
  // Expo applies some packages' plugins unasked, unless they have run already.
  for (const name of omittedPackages) withRunOnce(config, { name, plugin: (same) => same });

  return excludeOmitted(config);
};
