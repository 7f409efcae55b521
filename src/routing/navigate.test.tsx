import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  getResetRouteToTelehealthProducts,
  goBack,
  navigate,
  navigateWhenReady,
  navigationRef,
  resetMainStack,
} from './navigate';
import { NAVIGATORS } from './routes';

type Tree = { [name: string]: Tree };

const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

/** Empty screens under the app's route names, in the navigator type that each name implies. */
function navigatorOf(name: string, tree: Tree) {
  const pages = Object.entries(tree).map(([page, below]) => {
    const component = Object.keys(below).length > 0 ? navigatorOf(page, below) : () => null;
    return { name: page, component };
  });
  const tabs = pages.map((page) => <Tabs.Screen key={page.name} {...page} />);
  const steps = pages.map((page) => <Stack.Screen key={page.name} {...page} />);
  return () =>
    name.includes('_TAB_') ? (
      <Tabs.Navigator tabBar={() => null}>{tabs}</Tabs.Navigator>
    ) : (
      <Stack.Navigator>{steps}</Stack.Navigator>
    );
}

/** The routes below a navigator, without the omitted ones. */
function treeOf(name: string, without: string[] = []): Tree {
  const names: readonly string[] =
    name in NAVIGATORS ? NAVIGATORS[name as keyof typeof NAVIGATORS] : [];
  return Object.fromEntries(
    names.filter((page) => !without.includes(page)).map((page) => [page, treeOf(page, without)]),
  );
}

const STEPS_BEFORE_MAIN = NAVIGATORS.STACK_ROOT.filter((name) => name !== 'STACK_MAIN');
const signedOut = { STACK_AUTH: treeOf('STACK_AUTH') };
const consumer = treeOf('STACK_ROOT', [
  ...STEPS_BEFORE_MAIN,
  'STACK_NFW_GET_CARE',
  'SCREEN_NFW_TRACKERS',
]);
const employee = {
  STACK_MAIN: {
    BOTTOM_TAB_MAIN: {
      STACK_HOME: { SCREEN_NFW_HOME: {} },
      STACK_NFW_GET_CARE: { SCREEN_NFW_GET_CARE_HOME: {} },
      SCREEN_NFW_TRACKERS: treeOf('SCREEN_NFW_TRACKERS'),
    },
  },
};

function open(tree: Tree) {
  const Root = navigatorOf('STACK_ROOT', tree);
  render(
    <NavigationContainer ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  );
}

type State = { type?: string; index?: number; routes: { name: string; state?: State }[] };

/** The open screens from bottom to top; of tabs only the focused one. */
function pages({ type, index = 0, routes }: State): string[] {
  const open = type === 'tab' ? routes.slice(index, index + 1) : routes;
  return open.flatMap((route) => (route.state ? pages(route.state) : route.name));
}
const openPages = () => pages(navigationRef.getRootState() ?? { routes: [] });

test('a screen in another tab opens above the first screen of that tab', () => {
  open(consumer);
  act(() => navigate('SCREEN_TELEHEALTH_PRODUCTS'));
  expect(openPages()).toEqual(['SCREEN_TELEHEALTH', 'SCREEN_TELEHEALTH_PRODUCTS']);
});

test('navigating to an open screen returns to it instead of pushing it again', () => {
  open(consumer);
  act(() => navigate('SCREEN_FAQ_WEBVIEW'));
  act(() => navigate('SCREEN_ACTION_PLAN', { value: 'PLAN' }));
  expect(openPages()).toEqual(['SCREEN_TODAY', 'SCREEN_FAQ_WEBVIEW', 'SCREEN_ACTION_PLAN']);
  act(() => navigate('SCREEN_FAQ_WEBVIEW'));
  expect(openPages()).toEqual(['SCREEN_TODAY', 'SCREEN_FAQ_WEBVIEW']);
  act(() => navigate('SCREEN_JOURNEY'));
  expect(openPages()).toEqual(['SCREEN_JOURNEY']);
});

test('a route name used in several navigators opens the nearest one', () => {
  open(consumer);
  act(() => navigate('STACK_SETTINGS'));
  act(() => navigate('SCREEN_TELEHEALTH_HISTORY'));
  expect(openPages()).toEqual(['SCREEN_TODAY', 'SCREEN_SETTINGS', 'SCREEN_TELEHEALTH_HISTORY']);
  act(() => navigate('STACK_TELEHEALTH'));
  act(() => navigate('SCREEN_TELEHEALTH_HISTORY'));
  expect(openPages()).toEqual(['SCREEN_TELEHEALTH', 'SCREEN_TELEHEALTH_HISTORY']);
});

test('an employee reaches Today through Trackers and Get Care in place of a tab that she lacks', () => {
  open(employee);
  act(() => navigate('SCREEN_TODAY'));
  expect(openPages()).toEqual(['SCREEN_TODAY']);
  act(() => navigate('SCREEN_TELEHEALTH'));
  expect(openPages()).toEqual(['SCREEN_NFW_GET_CARE_HOME']);
});

test('navigation before the container is ready is dropped, unless it waits', () => {
  navigate('SCREEN_FORGOT_PASSWORD');
  navigateWhenReady('SCREEN_SIGN_IN');
  goBack();
  resetMainStack();
  open(signedOut);
  expect(openPages()).toEqual(['SCREEN_BOARDING', 'SCREEN_SIGN_IN']);
  act(goBack);
  expect(openPages()).toEqual(['SCREEN_BOARDING']);
});

test('a reset leaves the initial tabs, or the given routes', () => {
  open(consumer);
  act(() => navigate('SCREEN_JOURNEY'));
  act(() => navigate('SCREEN_ACTION_PLAN', { value: 'PLAN' }));
  act(() => resetMainStack());
  expect(openPages()).toEqual(['SCREEN_TODAY']);
  expect(navigationRef.canGoBack()).toBe(false);
  act(() => resetMainStack(getResetRouteToTelehealthProducts('Consultation')));
  expect(openPages()).toEqual(['SCREEN_TELEHEALTH', 'SCREEN_TELEHEALTH_PRODUCTS']);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ selectedCategory: 'Consultation' });
});
