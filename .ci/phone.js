// Runs a phone app's release bundle without a phone: signs in, logs a pill, then loads the modules that
// this didn't need. Fails at the first error, even if the app catches it.
const { readFileSync } = require('node:fs');
const { SourceMap } = require('node:module');
const { setTimeout: sleep } = require('node:timers/promises');
const { format } = require('node:util');
const { version } = require('../package.json');

const [bundle, server, time] = process.argv.slice(2);
const { queueMicrotask, setTimeout } = globalThis;
// The app replaces these with its own, which Node.js's `fetch` refuses. Reading `Response` loads it before that.
const { AbortController, ReadableStream, Response, fetch, performance, structuredClone } =
  globalThis;
const own = { AbortController, ReadableStream, Response, fetch, performance, structuredClone };
// Phones lack it.
delete globalThis.crypto;
const { log } = console;
const now = () => performance.now();
const nothing = () => undefined;

/** Ends the run, and names the source files in the error's stack. */
function fail(error) {
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  const stack = format(error).replace(/[^\s(]+phones\/\w+\.js:(\d+):(\d+)/g, (_, line, column) => {
    const { originalSource, originalLine } = map.findEntry(line - 1, column - 1);
    return `${originalSource}:${originalLine + 1}`;
  });
  log(stack);
  process.exit(1);
}
process.on('uncaughtException', fail);
console.error = (...args) => fail(new Error(format(...args)));
// Outside production the app also writes the errors that it reports.
console.log = (label, ...details) => /Debug/.test(label) && console.error(...details);

// The server's clock starts at the same time.
const realNow = Date.now;
const ahead = realNow() - Date.parse(time);
globalThis.Date = class extends Date {
  constructor(...args) {
    super(...(args.length > 0 ? args : [Date.now()]));
  }
  static now = () => realNow() - ahead;
};

/** The place and size of every view. */
const layout = { x: 0, y: 0, width: 390, height: 844 };
const screen = { ...layout, scale: 3, fontScale: 1 };

class NativeObject {}

/** What native modules answer. Their other methods return a promise of null. */
const answers = {
  addListener: () => ({ remove: nothing }),
  getConstants: () => ({
    Dimensions: {
      window: screen,
      screen,
      windowPhysicalPixels: screen,
      screenPhysicalPixels: screen,
    },
    initialWindowMetrics: { frame: layout, insets: { top: 0, right: 0, bottom: 0, left: 0 } },
    scriptURL: server,
  }),
  getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true }),
  getLastNotificationResponse: () => null,
  getPermissionsAsync: async () => ({ status: 'denied' }),
  getSupportedPerformanceEntryTypes: () => [],
  isEnabled: false,
  manifest: { extra: { env: { STAGE: 'staging' } } },
  manifestString: undefined,
  multiGet: (_keys, respond) => respond(null, []),
  nativeApplicationVersion: version,
  queueMicrotask,
};
const nativeModule = new Proxy(answers, {
  get(_, name) {
    if (name in answers) return answers[name];
    return /^[A-Z]/.test(name) ? NativeObject : async () => null;
  },
});
// With "ExpoGo" it wouldn't be a release, and flags without an answer keep their defaults.
const exceptions = { ExpoGo: undefined, NativeReactNativeFeatureFlagsCxx: {} };
const nativeModules = new Proxy(exceptions, {
  get: (_, name) => (name in exceptions ? exceptions[name] : nativeModule),
});

let page = [];
let dispatch;
const laidOut = new Set();
const allIn = (views) => views.flatMap((view) => [view, ...allIn(view.children)]);
const clone = (view, children, props) => ({
  ...view,
  children,
  props: { ...view.props, ...props },
});

const uiManager = {
  createNode: (tag, type, _root, props, handle) => ({ tag, type, props, handle, children: [] }),
  cloneNode: (view) => clone(view, [...view.children]),
  cloneNodeWithNewChildren: (view, children = []) => clone(view, children),
  cloneNodeWithNewProps: (view, props) => clone(view, [...view.children], props),
  cloneNodeWithNewChildrenAndProps: (view, ...rest) =>
    clone(view, rest.length > 1 ? rest[0] : [], rest.at(-1)),
  createChildSet: () => [],
  appendChild(view, child) {
    view.children.push(child);
    return view;
  },
  appendChildToSet: (views, view) => views.push(view),
  completeRoot(_root, views) {
    page = views;
    for (const { tag, props, handle } of allIn(page)) {
      if (!props?.onLayout || laidOut.has(tag)) continue;
      laidOut.add(tag);
      setTimeout(() => dispatch(handle, 'topLayout', { layout }));
    }
  },
  registerEventHandler(handler) {
    dispatch = handler;
  },
};

function runTask(task) {
  task.run = task.run?.(false);
  if (task.run) setTimeout(runTask, 0, task);
}

Object.assign(globalThis, {
  // Otherwise promises are React Native's own, whose rejections Node.js doesn't see.
  HermesInternal: { hasPromise: () => true },
  RN$Bridgeless: true,
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: nothing,
  RN$registerCallableModule: nothing,
  __nativeComponentRegistry__hasComponent: () => true,
  cancelAnimationFrame: clearTimeout,
  expo: {
    modules: nativeModules,
    SharedObject: NativeObject,
    SharedRef: NativeObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  },
  nativeFabricUIManager: new Proxy(uiManager, { get: (_, name) => uiManager[name] ?? nothing }),
  nativeModuleProxy: nativeModules,
  nativePerformanceNow: now,
  nativeRuntimeScheduler: {
    unstable_cancelCallback(task) {
      task.run = undefined;
    },
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: now,
    unstable_requestPaint: nothing,
    unstable_scheduleCallback(_priority, run) {
      const task = { run };
      setTimeout(runTask, 0, task);
      return task;
    },
    unstable_shouldYield: () => false,
  },
  requestAnimationFrame: (run) => setTimeout(() => run(now()), 16),
});

const textOf = ({ props, children }) =>
  props?.accessibilityLabel ?? props?.text ?? children.map(textOf).join('');

/** Waits for a view with that text or label, and returns the last one. */
async function see(text, isWanted = () => true) {
  for (const start = now(); now() < start + 60_000; await sleep(50)) {
    const view = allIn(page).findLast((other) => textOf(other) === text && isWanted(other));
    if (view) return view.handle;
  }
  throw new Error(`"${text}" is not on the page: ${allIn(page).map(({ props }) => props?.text)}`);
}

async function press(name) {
  const isEnabled = ({ props }) => props?.role && !props.accessibilityState?.disabled;
  const button = await see(name, isEnabled);
  // Not where the last press was: the app ignores double presses.
  const touch = { identifier: 0, timestamp: 0, pageX: now(), pageY: 0 };
  dispatch(button, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  await sleep(50);
  dispatch(button, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
}

async function fill(label, text) {
  const field = await see(label, ({ type }) => type.includes('TextInput'));
  dispatch(field, 'topChange', { text, eventCount: 1 });
}

async function logPill() {
  await see('Welcome to Nolu');
  await press('Continue');
  await fill('Email Address', 'pill@nolu.test');
  await press('Continue with Email');
  await fill('Password', process.env.ACCOUNT_PASSWORD ?? 'Nolu123!');
  await press('Sign In');
  await see('My Progress');
  await press('Log');
  await press('Pill Taken');
  await press('Submit Activity');
  await press("Yes, log today's pill");
  await see('Log added successfully!');
}

// Notes the ids of all modules.
const modules = [];
let define;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(original) {
    define = (factory, id, ...rest) => {
      modules.push(id);
      original(factory, id, ...rest);
    };
  },
});

require(bundle);
Object.assign(globalThis, own);
globalThis.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1);
logPill().then(() => {
  for (const id of modules) globalThis.__r(id);
  // Rejections come after this.
  setTimeout(process.exit, 0, 0);
});
