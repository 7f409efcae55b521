import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { initLiveChat } from './src/platform/liveChat';
import { initMarketing } from './src/platform/marketing';
import { store } from './src/store';
import { askForSettingsAhead } from './src/store/startUp';

// Asked before anything else, the answers are there when the app is drawn.
askForSettingsAhead(store.dispatch);
initLiveChat();
initMarketing();

registerRootComponent(App);
