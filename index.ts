import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { handleNotification } from './src/navigation/linking';
import { isBrowser } from './src/platform/device';
import { followTimeZone } from './src/platform/followTimeZone';
import { initLiveChat } from './src/platform/liveChat';
import { localServer } from './src/platform/localServer';
import { initMarketing } from './src/platform/marketing';
import { prepareBrowser } from './src/platform/prepareBrowser';
import { storage } from './src/platform/storage';
import { navigateToServed, navigationRef } from './src/routing/navigate';
import { attempt } from './src/store/attempt';
import { initSentry } from './src/store/errorReports';
import { initBgMessageHandler } from './src/store/push/initBgMessageHandler';
import { PushNotificationManager } from './src/store/push/PushNotificationManager';
import { sendFirstRequests, startAtOnce } from './src/store/startUp';

prepareBrowser();
// First, so that all who read the time on her return get the new zone's.
followTimeZone();
attempt('sending the first requests', sendFirstRequests);
PushNotificationManager.setNotificationForwardingFunction(handleNotification);
attempt('setting up pushes', PushNotificationManager.initialize);
initLiveChat();
initSentry();
initBgMessageHandler();
initMarketing();

// With the local server, developers and browser tests can open any route from the console, and
// clear the device storage.
if (localServer) {
  const resetStore = storage.clear;
  Object.assign(globalThis, { nolu: { navigateToServed, navigationRef, resetStore } });
}

const show = () => registerRootComponent(App);
// Phones need it at once. In a browser, `index.html` shows a spinner until then.
if (isBrowser) startAtOnce().then(show);
else show();
