// A config plugin that keeps the responses to `fetch` out of the iPhone's cache file, where what she
// has logged would outlast her sign-out. Pictures are loaded in another way, and stay cached.
const { withAppDelegate } = require('expo/config-plugins');

const LAUNCHED = /^( *)let delegate = ReactNativeDelegate\(\)$/m;

module.exports = (config) =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!LAUNCHED.test(contents)) throw new Error('The app delegate starts no React Native');
    project.modResults.contents = contents.replace(
      LAUNCHED,
      `$1ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
$1  URLSessionConfiguration.ephemeral
$1}
$&`,
    );
    return project;
  });
