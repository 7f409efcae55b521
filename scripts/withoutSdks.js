// A config plugin for what react-native.config.js can't leave out: the Expo modules of omitted SDKs.
const { withPodfile, withRunOnce } = require('expo/config-plugins');
const { omittedPackages } = require('./nativeSdks');

const LINK_EXPO_MODULES = /^( *)use_expo_modules!.*$/m;

module.exports = function withoutSdks(config) {
  // Expo applies some packages' plugins unasked, unless they have run already.
  for (const name of omittedPackages) withRunOnce(config, { name, plugin: (same) => same });

  return withPodfile(config, (project) => {
    const { contents } = project.modResults;
    if (!LINK_EXPO_MODULES.test(contents)) throw new Error('The Podfile links no Expo modules');
    project.modResults.contents = contents.replace(
      LINK_EXPO_MODULES,
      `$1use_expo_modules!(exclude: ${JSON.stringify(omittedPackages)})`,
    );
    return project;
  });
};
