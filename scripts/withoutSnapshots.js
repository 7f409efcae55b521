// A config plugin that keeps the app's screens out of Android's app switcher. React Native draws
// nothing once the app is paused, so a cover in the app would come too late.
const { withMainActivity } = require('expo/config-plugins');

const CREATED = /^( *)super\.onCreate\(.*\)$/m;

module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!CREATED.test(contents)) throw new Error('The main activity has no onCreate');
    project.modResults.contents = contents.replace(
      CREATED,
      `$&
$1if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)`,
    );
    return project;
  });
