import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { NAVIGATORS, type NavigatorName, type ParamsOf, type RouteName } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

type Path = readonly RouteName[];
type AnyState = NavigationState | PartialState<NavigationState>;
/** A route for a reset, with its nested routes from bottom to top. */
export type ResetRoute = {
  name: RouteName;
  params?: object;
  state?: { routes: ResetRoute[] };
};

const childrenOf = (name: RouteName): readonly RouteName[] =>
  NAVIGATORS[name as NavigatorName] ?? [];

/** The tabs that an employee doesn't have, and for which Get Care stands in. */
export const isReplacedByGetCare = (name: string) =>
  name === 'STACK_TELEHEALTH' || name === 'SCREEN_DOCTOR_CHAT_MAIN';

/** Parameters may be left out where none is required. */
type Given<Params> = Params extends undefined ? [] : object extends Params ? [Params?] : [Params];

/** Every path from a navigator down to a route of that name. */
function pathsTo(target: string, from: RouteName = 'STACK_ROOT'): Path[] {
  return childrenOf(from).flatMap((name) => {
    const below = pathsTo(target, name).map((path) => [name, ...path]);
    return name === target ? [[name], ...below] : below;
  });
}

/** Whether the mounted navigators have the routes of a path; an unmounted one is assumed to. */
function isOpen([name, ...rest]: Path, state: AnyState | undefined): boolean {
  if (!name || !state) return true;
  if (state.routeNames && !state.routeNames.includes(name)) return false;
  return isOpen(rest, state.routes.findLast((route) => route.name === name)?.state);
}

/** How many levels a path shares with the focused routes. */
function closeness([name, ...rest]: Path, state: AnyState | undefined): number {
  const front = state?.routes[state.index ?? state.routes.length - 1];
  return name && front?.name === name ? 1 + closeness(rest, front.state) : 0;
}

/**
 * Builds the nested parameters for a path. Going back never leaves a tab or a root step,
 * so there the navigator's first screen is kept beneath the target.
 */
function target([name, ...rest]: Path, holder: RouteName, params: object | undefined): ResetRoute {
  if (!name) throw new Error('A route path must not be empty');
  if (rest.length === 0) return { name, params };
  const { name: screen, params: inner } = target(rest, name, params);
  const initial = holder !== 'STACK_ROOT' && !holder.includes('_TAB_');
  return { name, params: { screen, params: inner, initial, pop: true } };
}

/**
 * Opens a route named by the server; does nothing if this version has no such route.
 * Prefers the focused branch if the name is in several navigators, and returns to an open screen.
 */
export function navigateToServed(name: string, params?: object) {
  if (!navigationRef.isReady()) return;
  const state = navigationRef.getRootState();
  const paths = pathsTo(name);
  const [nearest] = paths
    .filter((path) => isOpen(path, state))
    .sort((a, b) => closeness(b, state) - closeness(a, state));
  if (!nearest) {
    if (paths.flat().some(isReplacedByGetCare)) navigateToServed('STACK_NFW_GET_CARE');
    return;
  }
  const outermost = target(nearest, 'STACK_ROOT', params);
  navigationRef.dispatch(CommonActions.navigate(outermost.name, outermost.params, { pop: true }));
}

/**
 * Opens a route of any branch by its bare name, from screens and from outside them.
 * Does nothing while no navigator is mounted.
 */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: Given<ParamsOf<Name>>) =>
  navigateToServed(name, params);

const currentPage = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

/**
 * Call it before a wait. The function that it returns tells whether she is still on that page:
 * a late response must not take her away from another one.
 */
export function rememberPage() {
  const page = currentPage();
  return () => currentPage() === page;
}

/** Runs now, or as soon as the navigators have mounted. */
export function whenReady(run: () => void) {
  if (navigationRef.isReady()) return run();
  const stop = navigationRef.addListener('ready', () => {
    stop();
    run();
  });
}

/** Like `navigate`, but waits while a gate or the loading page is shown. */
export const navigateWhenReady: typeof navigate = (name, ...params) =>
  whenReady(() => navigate(name, ...params));

/** Opens the log history in the settings stack; the same screen is also in the Telehealth stack. */
export const openLogHistory = () =>
  navigate('STACK_SETTINGS', {
    screen: 'SCREEN_TELEHEALTH_HISTORY',
    params: { selectedCategory: 'Logs' },
  });

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Replaces the pages of one root step. What it holds beside them, such as the realtime connection, stays. */
function resetStep(step: RouteName, routes: ResetRoute[]) {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const target = state?.routes.find(({ name }) => name === step)?.state?.key;
  if (target) navigationRef.dispatch({ ...CommonActions.reset({ routes }), target });
}

/** Replaces all routes of the main stack; by default with the initial tabs. */
export const resetMainStack = (routes: ResetRoute[] = [{ name: 'BOTTOM_TAB_MAIN' }]) =>
  resetStep('STACK_MAIN', routes);

/**
 * Starts a tab anew, with the routes that it has by then. Unlike a reset of the main stack, this
 * doesn't open the tab.
 */
export function restartTab(name: RouteName) {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const main = root?.routes.find((route) => route.name === 'STACK_MAIN')?.state;
  const tabs = main?.routes.find((route) => route.name === 'BOTTOM_TAB_MAIN')?.state;
  if (tabs?.stale !== false) return;
  const routes = tabs.routes.map((route) => (route.name === name ? { name } : route));
  navigationRef.dispatch({ ...CommonActions.reset({ ...tabs, routes }), target: tabs.key });
}

/** Opens sign-in with only the boarding screen beneath it. */
export const resetToSignIn = (params: ParamsOf<'SCREEN_SIGN_IN'>) =>
  resetStep('STACK_AUTH', [
    { name: 'SCREEN_BOARDING' },
    { name: 'STACK_SIGN_IN', state: { routes: [{ name: 'SCREEN_SIGN_IN', params }] } },
  ]);

/** The Telehealth tab with these pages; those that its stack doesn't have for this user are left out. */
export const getResetToTelehealthTab = (...routes: ResetRoute[]): ResetRoute[] => [
  { name: 'BOTTOM_TAB_MAIN', state: { routes: [{ name: 'STACK_TELEHEALTH', state: { routes } }] } },
];

/** The products of one category in the Telehealth tab, above its home. */
export const getResetRouteToTelehealthProducts = (selectedCategory: string) =>
  getResetToTelehealthTab(
    { name: 'SCREEN_TELEHEALTH', params: { forceLoadData: true } },
    { name: 'SCREEN_TELEHEALTH_PRODUCTS', params: { selectedCategory } },
  );

const tabsAtGetCare = (...routes: ResetRoute[]): ResetRoute => ({
  name: 'BOTTOM_TAB_MAIN',
  state: { routes: [{ name: 'STACK_NFW_GET_CARE', state: { routes } }] },
});

/** The home of an employee's Get Care tab, with these pages above it. */
export const getResetToGetCareRoute = (...above: ResetRoute[]) => [
  tabsAtGetCare({ name: 'SCREEN_NFW_GET_CARE_HOME' }, ...above),
];

/** A Get Care category, above the action plan that led there and the Trackers tab. */
export const getResetToGetCareRouteLevel2 = (healthNeedId: string, value: string): ResetRoute[] => [
  { name: 'BOTTOM_TAB_MAIN', state: { routes: [{ name: 'SCREEN_NFW_TRACKERS' }] } },
  { name: 'SCREEN_ACTION_PLAN', params: { value } },
  tabsAtGetCare({ name: 'SCREEN_NFW_GET_CARE_CATEGORY_DETAIL', params: { healthNeedId } }),
];
