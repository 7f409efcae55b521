import { type NavigationProp, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useParams } from '#/hooks/useParams';
import { sendLiveChatMessage, showChatDialog } from '#/platform/liveChat';
import type { RouteParams } from '#/routing/routes';
import { useAppSelector } from '#/store';
import { getIsSingaporeUser } from '#/store/entities/users/users';

/** Opens the live chat once when the route params ask for it, optionally with a first message. */
export function useLiveChatParam() {
  const navigation = useNavigation<NavigationProp<RouteParams, 'SCREEN_TODAY'>>();
  const {
    shouldDisplayLiveChat,
    liveChatMessage,
    timeout = 0,
    messageId,
  } = useParams<'SCREEN_TODAY'>() ?? {};
  const isSingaporeUser = useAppSelector(getIsSingaporeUser);
  // Some pages offer the chat in every country, so an answer opens it anywhere.
  const isWanted = Boolean(shouldDisplayLiveChat) && (isSingaporeUser || Boolean(messageId));

  const forgetParam = useCallback(
    () => navigation.setParams({ shouldDisplayLiveChat: false, liveChatMessage: undefined }),
    [navigation],
  );

  useEffect(() => {
    if (!isWanted) return;
    if (liveChatMessage) sendLiveChatMessage(liveChatMessage);
    const opening = setTimeout(() => {
      showChatDialog();
      // So that the next notification can open it again.
      forgetParam();
    }, timeout);
    return () => clearTimeout(opening);
  }, [isWanted, liveChatMessage, timeout, forgetParam]);

  // useFocusEffect needs a stable callback.
  useFocusEffect(useCallback(() => () => isWanted && forgetParam(), [isWanted, forgetParam]));
}
