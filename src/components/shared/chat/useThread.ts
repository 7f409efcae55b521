import { useEffect, useEffectEvent, useState } from 'react';
import {
  CHANNEL_DOCTOR_CHAT_CONVERSATION,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_UPDATED,
} from '#/constants/realtime';
import { useChannel } from '#/hooks/useChannel';
import { useDraft } from '#/hooks/useDraft';
import { useFetch } from '#/hooks/useFetch';
import { useRequestState } from '#/hooks/useRequestState';
import type { NewMessage } from '#/records/doctorChats';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { fetchCommunityProductsForListComment } from '#/store/entities/community/products';
import {
  fetchDetailConversation,
  selectConversationById,
} from '#/store/entities/doctorChats/conversations';
import {
  getDraftRequest,
  isDraftListed,
  messageDrafts,
  NO_DRAFT,
  sendDraft,
} from '#/store/entities/doctorChats/drafts';
import {
  type addMessageMisc,
  fetchMessages,
  fetchMissedMessages,
  getEarlierPage,
  getMessages,
  isOwnMessage,
  updateMessages,
  updateOneMessage,
} from '#/store/entities/doctorChats/messages';
import { requestOK } from '#/store/results';

type PageRequest = { conversationId: number; page: number; hasFailed?: boolean };

export type ConversationState = ReturnType<typeof useThread>;

export type SendFlow = typeof addMessageMisc;

/** Loads a conversation, if it has begun, and keeps it live. */
export function useThread(
  sendFlow: SendFlow,
  conversationId: number | undefined,
  draftKey = String(conversationId),
) {
  const dispatch = useAppDispatch();
  const { values: draft, change } = useDraft(messageDrafts, draftKey, NO_DRAFT);
  const { loading: isSending } = useRequestState(getDraftRequest(draftKey));
  const thread = useAppSelector((state) => getMessages(state, conversationId));
  const isLatestOwn = useAppSelector((state) => isOwnMessage(state, thread.messages[0]));
  const conversation = useAppSelector((state) =>
    conversationId ? selectConversationById(state, conversationId) : undefined,
  );
  const [lastRequest, setLastRequest] = useState<PageRequest>();
  const request = lastRequest?.conversationId === conversationId ? lastRequest : undefined;

  async function loadPage(page: number) {
    if (!conversationId) return;
    const started = { conversationId, page };
    setLastRequest(started);
    const isLoaded = requestOK(await dispatch(fetchMessages(started)), fetchMessages);
    const outcome = isLoaded ? undefined : { ...started, hasFailed: true };
    setLastRequest((latest) => (latest === started ? outcome : latest));
  }

  const fetchMissed = () =>
    conversationId && inBackground(() => dispatch(fetchMissedMessages({ conversationId })));

  function refresh() {
    // The response to her latest message may have been lost.
    dispatch(sendDraft(draftKey));
    if (conversationId) dispatch(fetchDetailConversation({ conversationId }));
    loadPage(1);
  }

  // The composer must not offer again what the list shows.
  const isListed = useAppSelector((state) => isDraftListed(state, draftKey));
  useEffect(() => {
    if (isListed && !isSending) dispatch(sendDraft(draftKey));
  }, [dispatch, draftKey, isListed, isSending]);

  const open = useEffectEvent(refresh);
  useEffect(() => {
    if (draftKey) open();
  }, [draftKey]);

  // For the product cards in messages.
  useFetch(fetchCommunityProductsForListComment, {});

  useChannel(
    conversationId ? CHANNEL_DOCTOR_CHAT_CONVERSATION + conversationId : undefined,
    {
      [EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED]: ({ data }) => {
        dispatch(updateMessages(data));
        // It may answer what she has written on another device, or a message whose response was lost.
        if (!isLatestOwn || draft.unanswered) fetchMissed();
      },
      [EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_UPDATED]: ({ data }) =>
        dispatch(updateOneMessage(data)),
    },
    () => inBackground(refresh),
    fetchMissed,
  );

  /** Resolves to the sent message, or to undefined if it failed. */
  const send = (body: Omit<NewMessage, 'conversationId'>) =>
    dispatch(
      sendDraft(draftKey, {
        data: { ...body, conversationId: conversationId ?? null },
        flow: sendFlow,
      }),
    );

  const earlierPage = getEarlierPage(thread);
  const isRequesting = request !== undefined && !request.hasFailed;
  const hasFailed = request?.hasFailed === true && request.page === 1;

  return {
    conversationId,
    conversation,
    /** Newest first. */
    messages: thread.messages,
    isLatestOwn,
    isLoading: conversationId !== undefined && thread.nextPage === undefined && !hasFailed,
    /** The latest messages could not be loaded. */
    hasFailed,
    isComplete: conversationId === undefined || thread.nextPage === 0,
    hasEarlier: earlierPage > 0,
    isLoadingEarlier: isRequesting && request.page > 1,
    hasEarlierFailed: request?.hasFailed === true && request.page > 1,
    loadEarlier() {
      if (earlierPage > 0 && !isRequesting && !hasFailed) loadPage(earlierPage);
    },
    refresh,
    draft,
    isSending,
    changeDraft: (text: string) => change({ text }),
    send,
  };
}
