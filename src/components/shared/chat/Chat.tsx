import dayjs from 'dayjs';
import { memo, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Screen } from '#/components/elements/layout/Screen';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { palette } from '#/constants/theme';
import type { ChatMessage } from '#/records/doctorChats';
import { useAppSelector } from '#/store';
import { isOwnMessage } from '#/store/entities/doctorChats/messages';
import { getCurrentUser } from '#/store/entities/users/auth';
import { flattenMentions } from '#/utils/mentions';
import { ChatBubble, type ChatBubbleProps } from './ChatBubble';
import { CustomDay } from './CustomDay';
import { CustomInputToolbar, type InputToolbarProps } from './CustomInputToolbar';
import { MessageScroll } from './MessageScroll';
import type { ConversationState } from './useThread';

type NameProps = {
  /** The sender's name inside every bubble. */
  hasNamesInside?: boolean;
  /** The other side's name under the last of her bubbles in a row. */
  hasNamesBelow?: boolean;
};

type ListProps = NameProps & {
  chat: ConversationState;
  /** A bubble made on the device, shown before the oldest message once that is loaded. */
  greeting?: string;
};

/** The ids of the messages that have been on screen. */
type Seen = { seenIds: Set<number> };

type RowProps = NameProps &
  Seen &
  Pick<ChatBubbleProps, 'message' | 'ownPicture'> & { older?: ChatMessage; newer?: ChatMessage };

const isSameDay = (a: ChatMessage, b: ChatMessage) => dayjs(a.createdAt).isSame(b.createdAt, 'day');

const MessageRow = memo(function MessageRow({
  message,
  ownPicture,
  older,
  newer,
  seenIds,
  hasNamesInside,
  hasNamesBelow,
}: RowProps) {
  const isOwn = useAppSelector((state) => isOwnMessage(state, message));
  const endsRun =
    !newer || newer.fromUser?.id !== message.fromUser?.id || !isSameDay(message, newer);

  // A row that mounts again while she scrolls must not slide in again.
  const [slidesIn] = useState(() => !seenIds.has(message.id));
  useEffect(() => {
    seenIds.add(message.id);
  }, [seenIds, message.id]);

  return (
    <View role="listitem">
      {!(older && isSameDay(older, message)) && <CustomDay date={message.createdAt} />}
      <ChatBubble
        message={message}
        isOwn={isOwn}
        ownPicture={ownPicture}
        endsRun={endsRun}
        slidesIn={slidesIn}
        hasNameInside={hasNamesInside === true}
        hasNameBelow={hasNamesBelow === true && endsRun && !isOwn}
      />
    </View>
  );
});

/** Reads out a message that arrives while the chat is open. Browsers use the list's live region. */
function useAnnouncement({ messages: [latest], isLatestOwn }: ConversationState) {
  const announcedId = useRef(latest?.id);
  useEffect(() => {
    if (!latest || latest.id === announcedId.current) return;
    announcedId.current = latest.id;
    if (isLatestOwn) return;
    const words = [latest.fromUser?.name, flattenMentions(latest.message)];
    AccessibilityInfo.announceForAccessibility(words.filter(Boolean).join(': '));
  }, [latest, isLatestOwn]);
}

function MessageList({ chat, greeting, ...row }: ListProps & Seen) {
  const [openedAt] = useState(() => new Date().toISOString());
  const { conversationId = 0, conversation, messages } = chat;
  const { profilePictureUrl, $avatarPlaceholder } = useAppSelector(getCurrentUser);
  const ownPicture = { uri: profilePictureUrl, title: $avatarPlaceholder };
  const createdAt = conversation?.createdAt ?? messages.at(-1)?.createdAt ?? openedAt;
  useAnnouncement(chat);
  const items =
    greeting && chat.isComplete
      ? [...messages, { id: 0, conversationId, message: greeting, createdAt }]
      : messages;

  return (
    <MessageScroll
      rows={items.map((item, index) => (
        <MessageRow
          key={item.id}
          message={item}
          ownPicture={ownPicture}
          older={items[index + 1]}
          newer={items[index - 1]}
          {...row}
        />
      ))}
      start={
        chat.hasEarlier ? (
          <View role="listitem">
            <ButtonLink
              title="Load earlier messages"
              loading={chat.isLoadingEarlier}
              onPress={chat.loadEarlier}
            />
          </View>
        ) : undefined
      }
      // After a failure only the button asks again.
      onReachStart={chat.hasEarlierFailed ? undefined : chat.loadEarlier}
      isLoadingStart={chat.isLoadingEarlier}
      latestOwnId={chat.isLatestOwn ? messages[0]?.id : undefined}
    />
  );
}

type ChatProps = ListProps & { toolbar: InputToolbarProps };

/** A whole chat page, for the state of `useConversation`. */
export const Chat = (props: ChatProps) => (
  <Screen unsafe backgroundColor={palette.white}>
    <ChatBody {...props} />
  </Screen>
);

export function ChatBody({ toolbar, ...list }: ChatProps) {
  const { conversationId, messages, isLoading, hasFailed, refresh } = list.chat;
  const isEmptied = hasFailed && messages.length === 0;
  const [seenIds] = useState(() => new Set<number>());
  return (
    <View style={styles.fill}>
      {isLoading && <ScreenLoading />}
      {!isLoading && !isEmptied && (
        // The scroll position does not carry over to another conversation.
        <MessageList key={conversationId} {...list} seenIds={seenIds} />
      )}
      {hasFailed && (
        <StatusNote
          picture={isEmptied ? 'cloud-off' : undefined}
          text="We couldn't load the messages."
          onRetry={refresh}
        />
      )}
      <CustomInputToolbar chat={list.chat} {...toolbar} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
