// A config plugin for the live chat's SDK, which sends the pictures that the camera takes through a
// file provider of the app.
const { AndroidConfig, withAndroidManifest, withStringsXml } = require('expo/config-plugins');

module.exports = function withFreshchat(config) {
  const authority = `${config.android.package}.freshchat`;

  withStringsXml(config, (project) => {
    const name = 'freshchat_file_provider_authority';
    AndroidConfig.Strings.setStringItem([{ $: { name }, _: authority }], project.modResults);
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
