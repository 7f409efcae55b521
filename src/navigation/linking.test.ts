import { findFocusedRoute } from '@react-navigation/native';
import { Linking } from 'react-native';
import { push } from '#/platform/push';
import { navigationRef } from '#/routing/navigate';
import { store } from '#/store';
import { getCurrentUser, setCurrentUser } from '#/store/entities/users/auth';
import { markPushSeen } from '#/store/push/markPushSeen';
import type { PushData } from '#/utils/pushData';
import { handleNotification, linking, stateFromLink } from './linking';

jest.mock('#/platform/dynamicLink', () => ({
  APP_SCHEME: 'noluapp://',
  DYNAMIC_LINK: 'https://go.nolu.link/',
}));
jest.mock('#/store/push/markPushSeen');

const plain = (path: string) => `https://go.nolu.link/${path}`;
const wrapped = (path: string) => plain(`?link=${encodeURIComponent(plain(path))}`);

function pageOf(link: string) {
  const state = stateFromLink(link);
  return state && findFocusedRoute(state);
}

async function launch(url: string | null, data?: PushData) {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(url);
  jest.spyOn(push, 'getInitialNotification').mockResolvedValue(data && { data });
  return pageOf(await linking.getInitialURL())?.name;
}

function openWhileRunning(url: string) {
  const addListener = jest.spyOn(Linking, 'addEventListener');
  const listener = jest.fn();
  linking.subscribe(listener);
  addListener.mock.lastCall?.[1]({ url });
  return pageOf(listener.mock.lastCall[0])?.name;
}

/** The innermost page that a notification navigates to. */
function receive(data: PushData, userInteraction = true) {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockImplementation();
  const dispatch = jest.spyOn(navigationRef, 'dispatch').mockClear().mockImplementation();
  handleNotification({ data, userInteraction });
  return JSON.stringify(dispatch.mock.calls)
    .match(/(?<="screen":")\w+/g)
    ?.at(-1);
}

beforeEach(() => {
  const user = { id: 1, country: 'SG', didAwareNotification: true };
  store.dispatch(setCurrentUser({ user, token: 'token' }));
});

const TOPIC = 'SCREEN_TOPIC_DETAIL';
const TODAY = 'SCREEN_TODAY';

const SOURCES = {
  'URL at launch': (link: string) => launch(link),
  'URL while running': openWhileRunning,
  'push at launch': (deeplink: string) => launch(plain('insight'), { deeplink }),
  'push while running': (deeplink: string) => receive({ deeplink }),
  'marketing push at launch': (moe_deeplink: string) =>
    launch(null, { app_extra: JSON.stringify({ moe_deeplink }) }),
  'marketing push while running': (moe_deeplink: string) =>
    receive({ app_extra: { moe_deeplink } }),
};

test.each([
  // source, then: own country, other country, other country wrapped
  ['URL at launch', TOPIC, TODAY, TOPIC],
  ['URL while running', TOPIC, TODAY, TOPIC],
  ['push at launch', TOPIC, TOPIC, TOPIC],
  ['push while running', TOPIC, TODAY, TODAY],
  ['marketing push at launch', TOPIC, TODAY, TODAY],
  ['marketing push while running', undefined, undefined, undefined],
] as const)('%s', async (source, own, other, otherWrapped) => {
  const open = SOURCES[source];
  expect(await open(plain('topicDetail/7?country=SG'))).toBe(own);
  expect(await open(wrapped('topicDetail/7?country=SG'))).toBe(own);
  expect(await open('noluapp://topicDetail/7?country=PH')).toBe(other);
  expect(await open(wrapped('topicDetail/7?country=PH'))).toBe(otherWrapped);
});

test.each([
  'noluapp://topicDetail/0',
  'noluapp://topicDetail/-3',
  'noluapp://topicDetail/1.5',
  'noluapp://topicDetail/..%2Fme',
  'noluapp://nfwMessage/abc',
  'noluapp://paymentStatus?orderId=1/../2',
  'https://go.nolu.link.evil.example/topicDetail/7',
])('%s opens no page', (link) => expect(pageOf(link)).toBeUndefined());

test('a broken percent-escape does not stop a link', async () => {
  expect(pageOf('noluapp://telehealthProductCategory/100%')?.params).toEqual({
    selectedCategory: '100%',
  });
  expect(await launch(null, { deeplink: `${wrapped('topicDetail/7?a=')}%E0%A4%A` })).toBe(TOPIC);
});

test('a launch whose push cannot be read still opens the app', async () => {
  jest.spyOn(push, 'getInitialNotification').mockRejectedValue(new Error('No service'));
  expect(await linking.getInitialURL()).toBe('');
});

test('an untapped push for the history lights the bell and opens nothing', () => {
  jest.mocked(markPushSeen).mockClear();
  expect(receive({ deeplink: wrapped('notification?selectedCategory=History') }, false)).toBe(
    undefined,
  );
  expect(getCurrentUser(store.getState()).didAwareNotification).toBe(false);
  expect(markPushSeen).not.toHaveBeenCalled();
});
