// A config plugin that starts Firebase: version 26's own finds no place for it in an app with scenes.
// It stops the build once theirs does, because a second start would end the app.
const { withAppDelegate } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

module.exports = replaceLine(
  withAppDelegate,
  /^( *)let delegate = ReactNativeDelegate\(\)$(?<!FirebaseApp\.configure.*)(?!.*FirebaseApp\.configure)/ms,
  '$1FirebaseApp.configure()\n$&',
);
