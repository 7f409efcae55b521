import type { NavigationState, PartialState } from '@react-navigation/native';
import { openLayers } from '#/components/elements/overlays/openLayers';
import { tabMemory } from '#/platform/tabMemory';
import { navigationRef } from '#/routing/navigate';
import type { RouteName } from '#/routing/routes';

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

/** Keeps the history entry, because the layer may first ask for confirmation and stay open. */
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

/** Pages that a reload closes, because they need a record or earlier answers that it loses. */
const CLOSED_BY_RELOAD = new Set<string>([
  'STACK_QUESTIONNAIRE',
  'STACK_NFW_QUESTIONNAIRE',
  'STACK_PERIOD_INTRODUCTION',
  'STACK_CHANGE_TRACKING',
  'STACK_CHANGE_METHOD_QUESTIONNAIRE',
  'STACK_CHANGE_USAGE_METHOD_QUESTIONNAIRE',
  'STACK_TELEHEALTH_INTRODUCTION',
  'STACK_BIRTH_CONTROL_REMINDER',
  'STACK_STUDENT_ADVERTISING',
  'SCREEN_EDIT_CYCLE',
] satisfies RouteName[]);

/** Her orders and logs open in the stack of a form, but need none of its answers. */
const isHistory = ({ state }: AnyState['routes'][number]) =>
  state?.routes.at(-1)?.name === ('SCREEN_TELEHEALTH_HISTORY' satisfies RouteName);

/** Also removes the parameters of navigators, which name the page that each first opened on. */
function withoutClosed<State extends AnyState>(state: State): State {
  const routes = state.routes
    .filter((route) => !CLOSED_BY_RELOAD.has(route.name) || isHistory(route))
    .map(({ state: inner, ...route }) =>
      inner ? { ...route, params: undefined, state: withoutClosed(inner) } : route,
    );
  return { ...state, routes, index: Math.min(state.index ?? 0, routes.length - 1) };
}

tabMemory.keep('pages', () => {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return state && withoutClosed(state);
});

const [visit] = performance.getEntriesByType('navigation');

/** Whoever enters the app's address wants to start anew. */
export const getPagesBeforeReload = () =>
  visit?.toJSON().type === 'navigate'
    ? undefined
    : (tabMemory.get('pages') as NavigationState | undefined);
