import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { initLiveChat } from './src/platform/liveChat';
import { initMarketing } from './src/platform/marketing';
import { network } from './src/platform/network';

// Asked before anything else, the answer is there when the app is drawn.
network.fetchState();
initLiveChat();
initMarketing();

registerRootComponent(App);
