import type { NavigationState, PartialState } from '@react-navigation/native';
import { openLayers } from '#/components/elements/overlays/openLayers';
import { navigationRef } from '#/routing/navigate';

type AnyState = NavigationState | PartialState<NavigationState>;

/** At least as many as the app can go back, because every open tab counts with its pages. */
const countBackSteps = (state: AnyState | undefined): number =>
  state
    ? state.routes.reduce(
        (steps, route) => steps + countBackSteps(route.state),
        (state.history ?? state.routes).length - 1,
      )
    : 0;

/** The position of the browser's current entry among those of the app. It survives a reload. */
const readPosition = (): number => window.history.state?.position ?? 0;
let position = readPosition();

function addEntries(steps: number) {
  while (position < steps) {
    position += 1;
    window.history.pushState({ position }, '', '/');
  }
}

/** The states that the browser's Back has left, for its Forward, with the page that it then showed. */
let left: { shownKey?: string; state?: NavigationState }[] = [];

const getShownKey = () => navigationRef.getCurrentRoute()?.key;

function goBack() {
  // The app's own Back and resets leave entries behind, which must not hold her at the first page.
  if (!navigationRef.canGoBack()) return window.history.go(-position - 1);
  const state = navigationRef.getRootState();
  const leftKey = getShownKey();
  navigationRef.goBack();
  const shownKey = getShownKey();
  if (shownKey !== leftKey) {
    left.push({ shownKey, state });
  } else {
    // The page refuses to be left.
    left = [];
    window.history.forward();
  }
}

/** The layer may ask something first, and stay open. */
function closeLayer(close: () => void) {
  left = [];
  window.history.forward();
  close();
}

function goForward() {
  const last = left.pop();
  if (last && last.shownKey === getShownKey()) navigationRef.resetRoot(last.state);
  else left = [];
}

window.addEventListener('popstate', () => {
  const previous = position;
  position = readPosition();
  if (!navigationRef.isReady()) return;
  const close = openLayers.get().at(-1);
  if (position >= previous) goForward();
  else if (close) closeLayer(close);
  else goBack();
});

openLayers.subscribe(() => {
  if (openLayers.get().length > 0) addEntries(1);
});

/**
 * Gives the browser an entry for each step that the app can go back, so that the browser's Back is
 * the app's own. An entry holds no page: after a reset it would bring back what the app has closed.
 */
export function syncBrowserHistory() {
  window.history.replaceState({ position }, '', '/');
  addEntries(countBackSteps(navigationRef.getRootState()));
}
