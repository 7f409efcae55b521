import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { network } from './src/platform/network';

// Asked before anything else, the answer is there when the app is drawn.
network.fetchState();

registerRootComponent(App);
