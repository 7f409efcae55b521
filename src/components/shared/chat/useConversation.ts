import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useParams } from '#/hooks/useParams';
import type { RouteParams } from '#/routing/routes';
import { parseId } from '#/utils/links';
import { type SendFlow, useThread } from './useThread';

type Navigation = NavigationProp<Pick<RouteParams, 'SCREEN_CONVERSATION'>, 'SCREEN_CONVERSATION'>;

/**
 * Loads the conversation that the route's `conversationId` names and keeps it live. Without an id,
 * the first message sent through `sendFlow` creates one, whose id is then written to the route.
 */
export function useConversation(sendFlow: SendFlow) {
  const navigation = useNavigation<Navigation>();
  const params = useParams<'SCREEN_CONVERSATION' | 'SCREEN_NFW_CONVERSATION_SCREEN'>();
  const conversationId = parseId(params?.conversationId);
  // New conversations about different subjects have different drafts.
  const subject = params && 'subject' in params ? params.subject : undefined;
  const draftKey = String(conversationId ?? subject);
  const chat = useThread(sendFlow, conversationId, draftKey);
  const { draft } = chat;

  // Her first message has begun the conversation, also if she left meanwhile and came back.
  const [opened, setOpened] = useState({ draftKey, sentTo: draft.sentTo });
  if (opened.draftKey !== draftKey) setOpened({ draftKey, sentTo: draft.sentTo });
  const begunId = !conversationId && draft.sentTo !== opened.sentTo ? draft.sentTo : undefined;
  useEffect(() => {
    if (begunId) navigation.setParams({ conversationId: begunId });
  }, [begunId, navigation]);

  return chat;
}
