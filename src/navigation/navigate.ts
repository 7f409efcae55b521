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
/** A route as a reset takes it: with the pages that stand in it, oldest first. */
type ResetRoute = {
  name: RouteName;
  params?: object;
  state?: { routes: ResetRoute[] };
};

const childrenOf = (name: RouteName): readonly RouteName[] =>
  NAVIGATORS[name as NavigatorName] ?? [];

/** Parameters may be left out where none is required. */
type Given<Params> = Params extends undefined ? [] : object extends Params ? [Params?] : [Params];

/** Every way from a navigator down to a route of that name. */
function pathsTo(target: string, from: RouteName = 'STACK_ROOT'): Path[] {
  return childrenOf(from).flatMap((name) => {
    const below = pathsTo(target, name).map((path) => [name, ...path]);
    return name === target ? [[name], ...below] : below;
  });
}

/** Whether the navigators that are up hold the routes of a way; one that is not up yet may hold any. */
function isOpen([name, ...rest]: Path, state: AnyState | undefined): boolean {
  if (!name || !state) return true;
  if (state.routeNames && !state.routeNames.includes(name)) return false;
  return isOpen(rest, state.routes.findLast((route) => route.name === name)?.state);
}

/** How many steps a way shares with the routes in front. */
function closeness([name, ...rest]: Path, state: AnyState | undefined): number {
  const front = state?.routes[state.index ?? state.routes.length - 1];
  return name && front?.name === name ? 1 + closeness(rest, front.state) : 0;
}

/**
 * The parameters that lead from a route down to the one asked for. Going back never leaves a tab
 * or a step of the root, so there a navigator's first page lies beneath the one that is opened.
 */
function target([name, ...rest]: Path, holder: RouteName, params: object | undefined): ResetRoute {
  if (!name) throw new Error('A way to a route has at least the route itself');
  if (rest.length === 0) return { name, params };
  const { name: screen, params: inner } = target(rest, name, params);
  const initial = holder !== 'STACK_ROOT' && !holder.includes('_TAB_');
  return { name, params: { screen, params: inner, initial, pop: true } };
}

/**
 * Opens a route that a server names, or does nothing where this version has none of that name.
 * The branch in front comes first where a name stands in several, and a page that is already open is returned to.
 */
export function navigateToServed(name: string, params?: object) {
  if (!navigationRef.isReady()) return;
  const state = navigationRef.getRootState();
  const [nearest] = pathsTo(name)
    .filter((path) => isOpen(path, state))
    .sort((a, b) => closeness(b, state) - closeness(a, state));
  if (!nearest) return;
  const outermost = target(nearest, 'STACK_ROOT', params);
  navigationRef.dispatch(CommonActions.navigate(outermost.name, outermost.params, { pop: true }));
}

/**
 * Opens a route of any branch by its bare name, from screens and from outside them.
 * While no navigator is up this does nothing.
 */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: Given<ParamsOf<Name>>) =>
  navigateToServed(name, params);

/** Like `navigate`, but a gate or the loading page in front only holds it up. */
export const navigateWhenReady: typeof navigate = (name, ...params) => {
  if (navigationRef.isReady()) return navigate(name, ...params);
  const stop = navigationRef.addListener('ready', () => {
    stop();
    navigate(name, ...params);
  });
};

/** Opens her logs. Their page stands in Telehealth too: from elsewhere it is opened among her settings. */
export const openLogHistory = () =>
  navigate('STACK_SETTINGS', {
    screen: 'SCREEN_TELEHEALTH_HISTORY',
    params: { selectedCategory: 'Logs' },
  });

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Replaces all pages of one step of the root. */
function resetStep(step: RouteName, routes: ResetRoute[]) {
  const state = navigationRef.isReady() && navigationRef.getRootState();
  if (!state) return;
  // Without its old key: under that, it would bring its old pages back.
  const steps = state.routes.map((route) =>
    route.name === step ? { name: step, state: { routes } } : route,
  );
  navigationRef.dispatch(CommonActions.reset({ ...state, routes: steps }));
}

/** Replaces all pages of the signed-in area; without others, by the tabs as they first open. */
export const resetMainStack = (routes: ResetRoute[] = [{ name: 'BOTTOM_TAB_MAIN' }]) =>
  resetStep('STACK_MAIN', routes);

/** Leads to the sign-in, with nothing but the first page behind it. */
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

const tabsAtGetCare = (screen: ResetRoute): ResetRoute => ({
  name: 'BOTTOM_TAB_MAIN',
  state: { routes: [{ name: 'STACK_NFW_GET_CARE', state: { routes: [screen] } }] },
});

/** The home of an employee's Get Care tab. */
export const getResetToGetCareRoute = () => [tabsAtGetCare({ name: 'SCREEN_NFW_GET_CARE_HOME' })];

/** A Get Care category, above the action plan that led there and the Trackers tab. */
export const getResetToGetCareRouteLevel2 = (healthNeedId: string, value: string): ResetRoute[] => [
  { name: 'BOTTOM_TAB_MAIN', state: { routes: [{ name: 'SCREEN_NFW_TRACKERS' }] } },
  { name: 'SCREEN_ACTION_PLAN', params: { value } },
  tabsAtGetCare({ name: 'SCREEN_NFW_GET_CARE_CATEGORY_DETAIL', params: { healthNeedId } }),
];
