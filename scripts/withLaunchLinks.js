// A config plugin for links and pushes that she taps after Android has ended the app in the
// background. Android then creates the activity with the intent that it first had, and hands over
// the new one before there is JavaScript to receive it. So the new one replaces the old one, which
// the app has followed long ago.
const { withMainActivity } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

const steps = [
  replaceLine(
    withMainActivity,
    /^import android\.os\.Build$/m,
    'import android.content.Intent\n$&',
  ),
  replaceLine(
    withMainActivity,
    /^class MainActivity .*\{$/m,
    `$&
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  ),
  replaceLine(
    withMainActivity,
    /^( *)super\.onCreate\(.*\)$/m,
    `$1val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
$1if (savedInstanceState != null || isFromHistory) intent = Intent(this, javaClass)
$&`,
  ),
];

module.exports = (config) => steps.reduce((changed, step) => step(changed), config);
