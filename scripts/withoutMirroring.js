// A config plugin that lets the app's `supportsRTL` win over that of Facebook's SDK: Android builds no
// app in which the two differ.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['tools:replace'] = 'android:supportsRtl';
    return project;
  });
