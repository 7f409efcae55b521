import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { NAVIGATORS, type NavigatorName, type ParamsOf, type RouteName } from './routes';

export const navigationRef = createNavigationContainerRef();

type Path = readonly RouteName[];
type AnyState = NavigationState | PartialState<NavigationState>;

const childrenOf = (name: RouteName): readonly RouteName[] =>
  NAVIGATORS[name as NavigatorName] ?? [];

/** Every way from a navigator down to a route of that name. */
function pathsTo(target: RouteName, from: RouteName = 'STACK_ROOT'): Path[] {
  return childrenOf(from).flatMap((name) => {
    const below = pathsTo(target, name).map((path) => [name, ...path]);
    return name === target ? [[name], ...below] : below;
  });
}

/** The routes in front, outermost first. */
function focusedPath(state: AnyState | undefined): string[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route.name, ...focusedPath(route.state)] : [];
}

/** How far a way goes along the routes in front; a way through a route that is not there goes nowhere. */
function closeness(path: Path, state: AnyState | undefined) {
  const [first = ''] = path;
  if (state?.routeNames && !state.routeNames.includes(first)) return -1;
  const focused = focusedPath(state);
  const parting = path.findIndex((name, index) => name !== focused[index]);
  return parting === -1 ? path.length : parting;
}

function nested(
  [name, ...rest]: Path,
  params: object | undefined,
): { name: string; params?: object } {
  if (!name) throw new Error('A way to a route has at least the route itself');
  if (rest.length === 0) return { name, params };
  const next = nested(rest, params);
  return { name, params: { screen: next.name, params: next.params, pop: true } };
}

/**
 * Opens a route of any branch by its bare name, from screens and from outside them. The branch in front
 * comes first where a name stands in several, and a page that is already open is returned to.
 * While no navigator is up this does nothing.
 */
export function navigate<Name extends RouteName>(
  name: Name,
  ...[params]: undefined extends ParamsOf<Name> ? [ParamsOf<Name>?] : [ParamsOf<Name>]
) {
  if (!navigationRef.isReady()) return;
  const state = navigationRef.getRootState();
  const [nearest] = pathsTo(name).toSorted((a, b) => closeness(b, state) - closeness(a, state));
  if (!nearest || closeness(nearest, state) < 0) return;
  const target = nested(nearest, params);
  navigationRef.dispatch(CommonActions.navigate({ ...target, pop: true }));
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}
