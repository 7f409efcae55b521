// A config plugin that keeps the app's screens out of Android's app switcher. React Native draws
// nothing once the app is paused, so a cover in the app would come too late.
const { withMainActivity } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

module.exports = replaceLine(
  withMainActivity,
  /^( *)super\.onCreate\(.*\)$/m,
  `$&
$1if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)`,
);
