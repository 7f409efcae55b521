// A config plugin for the live chat's SDK, which can record voice messages, and sends the pictures that
// the camera takes through a file provider of the app.
const {
  AndroidConfig,
  withAndroidManifest,
  withInfoPlist,
  withStringsXml,
} = require('expo/config-plugins');

module.exports = function withFreshchat(config) {
  const authority = `${config.android.package}.freshchat`;

  withStringsXml(config, (project) => {
    const name = 'freshchat_file_provider_authority';
    AndroidConfig.Strings.setStringItem([{ $: { name }, _: authority }], project.modResults);
    return project;
  });

  withInfoPlist(config, (project) => {
    project.modResults.NSMicrophoneUsageDescription =
      'Nolu uses the microphone for the voice messages that you record in the live chat.';
    return project;
  });

  return withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    const paths = {
      'android:name': 'android.support.FILE_PROVIDER_PATHS',
      'android:resource': '@xml/freshchat_file_provider_paths',
    };
    application.provider ??= [];
    application.provider.push({
      $: {
        'android:name': 'androidx.core.content.FileProvider',
        'android:authorities': authority,
        'android:exported': 'false',
        'android:grantUriPermissions': 'true',
      },
      'meta-data': [{ $: paths }],
    });
    return project;
  });
};
