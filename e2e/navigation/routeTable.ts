import { NAVIGATORS, type RouteName } from '../../src/routing/routes';

const children: Partial<Record<RouteName, readonly RouteName[]>> = NAVIGATORS;

/** Every route beneath a navigator, at any depth, each navigator before its own routes. */
export const routesIn = (navigator: RouteName): RouteName[] => [
  ...new Set(children[navigator]?.flatMap((name) => [name, ...routesIn(name)])),
];

export const screensIn = (navigator: RouteName) =>
  routesIn(navigator).filter((name) => !children[name]);

export type FocusedState = {
  index?: number;
  routes: readonly { name: string; state?: FocusedState }[];
};

/** The focused route of each navigator, from the root down. */
export function focusedNames(state: FocusedState | undefined): string[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route.name, ...focusedNames(route.state)] : [];
}
