import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  act,
  cleanupAsync,
  fireEvent,
  renderAsync,
  screen,
  waitFor,
} from '@testing-library/react-native';
import { App } from '#/App';
import { localServer } from '#/platform/localServer';
import { navigate, navigationRef } from '#/routing/navigate';
import type { RouteName } from '#/routing/routes';
import { store } from '#/store';
import { logout } from '#/store/entities/users/logout';
import { sleep } from '#/utils/sleep';
import { MORNING } from '../../server/time/testTime';
import { focusedNames } from '../navigation/routeTable';

const PASSWORD = process.env.ACCOUNT_PASSWORD ?? 'Nolu123!';
const TEST_TIMEOUT_MS = 180_000;

/** On a timeout, lists the visible texts instead of the whole element tree. */
const WAIT = {
  timeout: 20_000,
  onTimeout(error: Error) {
    const texts = screen
      .queryAllByText(/./)
      .map(({ children }) =>
        children.filter((child: unknown) => typeof child === 'string').join(''),
      );
    error.message = `${error.message.slice(0, 500)}\n\nOn screen: ${texts.join(' | ')}`;
    return error;
  },
};

let errors: string[] = [];

export const see = (text: string | RegExp) => screen.findAllByText(text, {}, WAIT);

/** The field that has opened the keyboard. */
let typedIn: string | RegExp | undefined;

/** While the keyboard is open, a list takes the first press on its buttons unless it is told not to. */
function expectNoneTakesPress(control: typeof screen.root) {
  if (!typedIn || !screen.queryByLabelText(typedIn)) return;
  for (let view = control.parent; view; view = view.parent) {
    if (String(view.type) !== 'RCTScrollView') continue;
    expect(view.props.keyboardShouldPersistTaps).toBe('handled');
  }
}

/** Presses the last control of that name, which is the one in the topmost screen or sheet. */
export async function press(name: string | RegExp, role = 'button') {
  const controls = await screen.findAllByRole(role, { name, disabled: false }, WAIT);
  const control = controls.at(-1);
  if (!control) return;
  expectNoneTakesPress(control);
  await act(async () => fireEvent.press(control, { nativeEvent: {} }));
}

export async function fill(label: string | RegExp, text: string) {
  const field = await screen.findByLabelText(label, {}, WAIT);
  await act(async () => fireEvent.changeText(field, text));
  typedIn = label;
}

const isLoading = () => Object.values(store.getState().ui.requests).some(({ loading }) => loading);

/** Waits for all requests, including those that a response starts, and fails on any error so far. */
export async function settle() {
  do {
    await waitFor(() => expect(isLoading()).toBe(false), WAIT);
    await act(() => sleep(20));
  } while (isLoading());
  expect(errors).toEqual([]);
  expect(screen.queryByText('Oops, Something Went Wrong')).toBeNull();
}

/** Every route that has had the focus in any test so far. */
export const openedRoutes = new Set<string>();
const focusedRoutes = () => focusedNames(navigationRef.getRootState());

function noteOpenedRoutes() {
  for (const name of focusedRoutes()) openedRoutes.add(name);
}

export async function expectRoute(name: RouteName) {
  await settle();
  await waitFor(() => expect(focusedRoutes()).toContain(name), WAIT);
}

/** Navigates to a route, and fails unless it gains focus and loads without errors. */
export async function open<Name extends RouteName>(
  ...[name, ...params]: Parameters<typeof navigate<Name>>
) {
  await act(async () => navigate(name, ...params));
  await expectRoute(name);
}

async function resetServer() {
  const response = await fetch(`${localServer}/dev/reset`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ now: MORNING }),
  });
  expect(response.ok).toBe(true);
}

export async function signIn(email: string) {
  await open('SCREEN_SIGN_IN');
  await fill('Email Address', email);
  await fill('Password', PASSWORD);
  await press('Sign In');
  await settle();
  expect(store.getState().auth.currentUser.email).toBe(email);
}

/** A test that starts the app on fresh seeds, signs in the account if there is one, and runs the steps. */
export function phoneTest(title: string, email: string | null, steps: () => Promise<unknown>) {
  test(
    title,
    async () => {
      await resetServer();
      await renderAsync(<App />);
      await see('Welcome to Nolu');
      await waitFor(() => expect(navigationRef.isReady()).toBe(true), WAIT);
      noteOpenedRoutes();
      const stopNoting = navigationRef.addListener('state', noteOpenedRoutes);
      if (email) await signIn(email);
      await steps();
      await settle();
      stopNoting();
    },
    TEST_TIMEOUT_MS,
  );
}

beforeEach(() => {
  // Only the date is faked: requests and animations need real timers.
  jest.useFakeTimers({
    now: new Date(MORNING),
    advanceTimers: true,
    doNotFake: [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'requestAnimationFrame',
      'cancelAnimationFrame',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ],
  });
  errors = [];
  jest.spyOn(console, 'error').mockImplementation((...args) => {
    const message = args.map((arg) => (arg instanceof Error ? arg.stack : String(arg))).join(' ');
    // Responses and timers of the real app arrive outside act().
    if (!/\bact\(/.test(message)) errors.push(message);
  });
});

afterEach(async () => {
  await cleanupAsync();
  await store.dispatch(logout());
  await AsyncStorage.clear();
  jest.useRealTimers();
}, WAIT.timeout);
