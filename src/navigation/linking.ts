import {
  findFocusedRoute,
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { Linking } from 'react-native';
import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import { isBrowser } from '#/platform/device';
import { APP_SCHEME, DYNAMIC_LINK } from '#/platform/dynamicLink';
import { showChatDialog } from '#/platform/liveChat';
import { push } from '#/platform/push';
import { savedValues } from '#/platform/savedValues';
import { isReplacedByGetCare, navigationRef, whenReady } from '#/routing/navigate';
import { store } from '#/store';
import { attempt } from '#/store/attempt';
import { chooseDay } from '#/store/entities/activityLogs/activityLogs';
import {
  getCurrentUser,
  getIsEmployee,
  setDidAwareNotification,
  setUnread,
} from '#/store/entities/users/auth';
import { setExtraSentry } from '#/store/errorReports';
import { findAwareFlag } from '#/store/push/findAwareFlag';
import { markPushSeen } from '#/store/push/markPushSeen';
import type { ReceivedNotification } from '#/store/push/PushNotificationManager';
import { report } from '#/store/report';
import { isLaunchUserGone } from '#/store/signOut';
import { getIsLogOpen } from '#/store/ui';
import { today } from '#/utils/dates';
import { getLinkParam, parseFirebaseDeepLink, parseId, repairEscapes } from '#/utils/links';
import { getDeepLink, getMarketingLink, getUnread } from '#/utils/pushData';
import { deepLinkConfig } from './links';

const PREFIXES = [APP_SCHEME, DYNAMIC_LINK];
const TODAY_LINK = `${DYNAMIC_LINK}today`;
const config = { screens: deepLinkConfig };

/** A link that is meant for another country leads to Today instead. */
function applyCountryRule(link: string) {
  const country = getLinkParam(link, 'country');
  return country && country !== getCurrentUser(store.getState()).country ? TODAY_LINK : link;
}

/** Where a URL from the system leads. A dynamic link is for every country. */
function resolveUrl(url: string) {
  const isDynamic = url.startsWith(DYNAMIC_LINK) && url.includes('?link=');
  return isDynamic ? parseFirebaseDeepLink(url) : applyCountryRule(url);
}

/** The payment provider's transaction ids are text; all others are the servers' numbers. */
const isBadId = ([name, value]: [string, unknown]) =>
  /^id$|Id$/.test(name) && name !== 'transactionId' && !parseId(value);

type LinkState = PartialState<NavigationState>;

/** An employee's Today is in her Trackers tab, and Get Care stands in for the tabs that she lacks. */
const toEmployeeTabs = (state: LinkState): LinkState => ({
  ...state,
  routes: state.routes.map((route) => {
    if (route.name === 'STACK_HOME') return { ...route, name: 'SCREEN_NFW_TRACKERS' };
    if (isReplacedByGetCare(route.name)) return { name: 'STACK_NFW_GET_CARE' };
    return route.state ? { ...route, state: toEmployeeTabs(route.state) } : route;
  }),
});

function stateFromPath(path: string) {
  // The app's own address opens no page in particular.
  if (/^\/?(\?|$)/.test(path)) return undefined;
  const state = getStateFromPath(repairEscapes(path), config);
  const params = (state && findFocusedRoute(state)?.params) ?? {};
  if (!state || Object.entries(params).some(isBadId)) return undefined;
  return getIsEmployee(store.getState()) ? toEmployeeTabs(state) : state;
}

/** The pages that a link opens: none for a foreign link, an unknown path or a malformed id. */
export function stateFromLink(link: string) {
  const prefix = PREFIXES.find((candidate) => link.startsWith(candidate));
  return prefix ? stateFromPath(link.slice(prefix.length).replace(/#.*/s, '')) : undefined;
}

/** Opens the page of a tapped notification, above the pages that are open or in place of them. */
function followLink(link: string) {
  const state = stateFromLink(link);
  const step = state?.routes[0];
  if (!step) return;
  const openSteps = navigationRef.getRootState()?.routes;
  const target = openSteps?.find(({ name }) => name === step.name)?.state?.key;
  const params = findFocusedRoute(state)?.params;
  // An answer in the live chat, which opens over any page.
  if (target && params && 'shouldDisplayLiveChat' in params && 'messageId' in params) {
    return showChatDialog();
  }
  // Only an action for their own stack lets the pages refuse to be closed.
  const action =
    target && step.state
      ? getActionFromState(step.state, deepLinkConfig[step.name])
      : getActionFromState(state, config);
  if (action) navigationRef.dispatch({ ...action, target });
}

/** Keeps the bell up to date, and opens a tapped push's page. */
export function handleNotification({ data, userInteraction }: ReceivedNotification) {
  const link = getDeepLink(data);
  if (!link) return;

  const flag = findAwareFlag(link);
  if (flag) {
    attempt('marking a notification as unseen', () => savedValues.set(flag.key, false));
    store.dispatch(flag.set(false));
  }
  const unread = getUnread(data);
  if (unread !== undefined) store.dispatch(setUnread(unread));
  if (data.didAwareNotification === 'true') store.dispatch(setDidAwareNotification(true));
  if (!userInteraction) return;
  // The user's country and token are known only once the loading page has given way.
  whenReady(() => {
    if (store.getState().auth.token) markPushSeen(store.dispatch, data);
    // She may have just logged yesterday's pill, which must not pass for tonight's.
    const isReminder = getLinkParam(link, 'reload') === FETCH_PROTECTION_STATUS;
    if (isReminder && !getIsLogOpen(store.getState())) store.dispatch(chooseDay(today()));
    followLink(applyCountryRule(parseFirebaseDeepLink(link)));
  });
}

async function getLaunchLink() {
  const url = await Linking.getInitialURL();
  const { data = {} } = (await push.getInitialNotification()) ?? {};
  if (isLaunchUserGone()) return '';

  const pushLink = getDeepLink(data);
  if (pushLink) return parseFirebaseDeepLink(pushLink);
  const marketingLink = getMarketingLink(data);
  if (marketingLink) return applyCountryRule(parseFirebaseDeepLink(marketingLink));
  return url ? resolveUrl(url) : '';
}

/** The pages that the browser's address opens. */
export function stateFromAddress() {
  if (!isBrowser) return undefined;
  const { pathname, search } = window.location;
  return stateFromLink(resolveUrl(DYNAMIC_LINK + pathname.slice(1) + search));
}

export const linking = {
  // In a browser it would restore the pages that a reset has closed: see `browserHistory`.
  enabled: !isBrowser,
  prefixes: PREFIXES,
  config,
  // The container renders nothing until this resolves.
  getInitialURL: () =>
    getLaunchLink().catch((error) => {
      report(error, 'Failed: reading the launch link');
      return '';
    }),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => {
      const link = resolveUrl(url);
      const page = stateFromLink(link);
      // The link itself can hold a token.
      setExtraSentry('Deep link', { page: page && findFocusedRoute(page)?.name });
      listener(link);
    });
    return () => subscription.remove();
  },
  getStateFromPath: stateFromPath,
} satisfies LinkingOptions<ParamListBase>;
