// A config plugin for the marketing SDK, which starts with the app, before any JavaScript.
const { writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod, withInfoPlist, withMainApplication } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

const initialise = replaceLine(
  withMainApplication,
  /^( *)super\.onCreate\(\)$/m,
  '$&\n$1com.moengage.react.MoEInitializer.initializeDefaultInstance(this)',
);

/** The app registers for pushes itself, and passes the token on. */
const toResources = ({ appId, dataCentre, isTest }) => `<resources>
  <bool name="com_moengage_core_file_based_initialisation_enabled">true</bool>
  <string name="com_moengage_core_workspace_id">${appId}</string>
  <integer name="com_moengage_core_data_center">${dataCentre}</integer>
  <string name="com_moengage_core_environment">${isTest ? 'test' : 'default'}</string>
  <drawable name="com_moengage_push_notification_small_icon">@drawable/notification_icon</drawable>
  <bool name="com_moengage_fcm_registration_enabled">false</bool>
</resources>
`;

module.exports = function withMoengage(config, options) {
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/values');
      writeFileSync(join(folder, 'moengage.xml'), toResources(options));
      return project;
    },
  ]);

  initialise(config);

  return withInfoPlist(config, (project) => {
    project.modResults.MoEngage = {
      IsSdkAutoInitialisationEnabled: true,
      WorkspaceId: options.appId,
      DataCenter: options.dataCentre,
      IsTestEnvironment: options.isTest,
    };
    return project;
  });
};
