// A config plugin for Android, where a network can drop an idle connection without a word. Every
// request would then wait on it in vain, until the app is restarted. Pings find that out. A ping waits
// behind a photo that is being sent, and a late one ends the connection, so they are a minute apart.
// `createClientBuilder(this)` would give each client a cache in the same folder, which OkHttp forbids.
const { withMainApplication } = require('expo/config-plugins');
const replaceLine = require('./replaceLine');

const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';

module.exports = replaceLine(
  withMainApplication,
  /^( *)loadReactNative\(this\)$/m,
  `$1${PROVIDER}.setOkHttpClientFactory {
$1  ${PROVIDER}.createClientBuilder()
$1    .pingInterval(1, java.util.concurrent.TimeUnit.MINUTES)
$1    .build()
$1}
$&`,
);
