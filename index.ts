import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { initLiveChat } from './src/platform/liveChat';
import { initMarketing } from './src/platform/marketing';
import { push } from './src/platform/push';
import { store } from './src/store';
import { attempt } from './src/store/attempt';
import { initSentry } from './src/store/errorReports';
import { askForSettingsAhead } from './src/store/startUp';

// Request the settings first, so that they have arrived by the first render.
askForSettingsAhead(store.dispatch);
attempt('setting up pushes', push.init);
initLiveChat();
initSentry();
initMarketing();

registerRootComponent(App);
