import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from './storage';

const RESET = 'Clear the device storage';

/** Connects a development build to the desktop debugging tool, if that runs. */
export function connectDebuggingTool(name: string) {
  const sdk: typeof import('reactotron-react-native') = require('reactotron-react-native');
  const { reactotronRedux }: typeof import('reactotron-redux') = require('reactotron-redux');
  // The console's debugging channel is silent.
  const channel = { log: (_text: string) => undefined };
  Object.assign(console, { tron: channel });

  const tool = sdk.default;
  tool.configure({
    name,
    host: 'localhost',
    // Otherwise it would keep every message while the desktop tool isn't running.
    onDisconnect() {
      tool.send = () => undefined;
    },
  });
  // Shows requests, the console and the storage.
  const others = {
    errors: false,
    editor: false,
    overlay: false,
    storybook: false,
    devTools: false,
  };
  tool.setAsyncStorageHandler(AsyncStorage).useReactNative(others).use(reactotronRedux());
  tool.connect();
  tool.onCustomCommand({
    command: 'resetStore',
    title: RESET,
    description: RESET,
    handler() {
      channel.log(RESET);
      return storage.clear();
    },
  });
  tool.clear();
}
