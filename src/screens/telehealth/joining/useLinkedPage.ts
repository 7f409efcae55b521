import {
  findFocusedRoute,
  type NavigatorScreenParams,
  type ParamListBase,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { StackPages } from '#/components/shared/stack/PageStack';
import { NAVIGATORS } from '#/routing/routes';
import { useAppDispatch } from '#/store';
import { setLinkedPage } from '#/store/entities/telehealth/userTelehealths';

type TabRoute = { key: string; name: string; params?: NavigatorScreenParams<ParamListBase> };

/** The page that the route of a navigator was opened with, whether or not the navigator has it. */
function useOpenedPage() {
  const navigation = useNavigation();
  const { key, params } = useRoute<TabRoute>();
  const [state] = useState(
    () => navigation.getState()?.routes.find((route) => route.key === key)?.state,
  );
  const opened = params ?? { state };
  if (opened.screen) return { name: opened.screen, params: opened.params };
  return opened.state && findFocusedRoute(opened.state);
}

/**
 * The Telehealth tab has no page but the joining pages until she has joined. This remembers the
 * one that a link or a card has opened, for joining to end on.
 */
export function useLinkedPage(memberPages: StackPages, hasToJoin: boolean) {
  const dispatch = useAppDispatch();
  const page = useOpenedPage();
  const remember = useEffectEvent(() => {
    const name = NAVIGATORS.STACK_TELEHEALTH.find((one) => one === page?.name);
    if (name && name in memberPages) dispatch(setLinkedPage({ name, params: page?.params }));
  });
  const address = JSON.stringify(page);
  useEffect(() => {
    if (hasToJoin && address) remember();
  }, [hasToJoin, address]);
}
