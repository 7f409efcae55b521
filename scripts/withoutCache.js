// A config plugin that keeps the responses to `fetch` out of the iPhone's cache file, where what she
// has logged would outlast her sign-out. Pictures are loaded in another way, and stay cached.
const { withAppDelegate } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

module.exports = replaceLine(
  withAppDelegate,
  /^( *)let delegate = ReactNativeDelegate\(\)$/m,
  `$1ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
$1  URLSessionConfiguration.ephemeral
$1}
$&`,
);
