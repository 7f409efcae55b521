import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { trackEvent } from '#/platform/analytics';
import type { CommunityPost, Topic } from '#/records/community';
import { useAppDispatch } from '#/store';
import { blockAuthor, hideTopic } from '#/store/entities/community/blocks';
import type { AppThunk } from '#/store/ThunkApi';
import { type ReportTarget, showEditTopicModal, showReportModal } from '#/store/ui';
import { getMentionValue, TRIGGER_MENTION_TOPIC } from '#/utils/mentions';
import { useIsOwn } from '../components/AuthorName';
import { COPIED_MESSAGE } from '../constants';

const REPORT_DESCRIPTION = 'We won’t let the author know who reported this.';

type Entry = { title: string; description?: string; onPress: () => void };

type MenuActionsModalProps = {
  item: Topic | CommunityPost;
  isOpen: boolean;
  onClose: () => void;
  /** False leaves out hiding and blocking. */
  canHide?: boolean;
  /** The item has been hidden, or its author blocked. */
  onHidden?: () => void;
  onEditPost?: (post: CommunityPost) => void;
  onDeletePost?: (post: CommunityPost) => void;
};

/** The sheet behind the three dots of a topic or comment. */
export function MenuActionsModal({
  item,
  isOpen,
  onClose,
  canHide = true,
  onHidden,
  onEditPost,
  onDeletePost,
}: MenuActionsModalProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { isBusy, run } = useBusy();
  const isOwn = useIsOwn(item);
  const [afterClose, setAfterClose] = useState<() => unknown>();

  // A closing sheet takes the focus back, so what follows waits until it has gone.
  function closeThen(action: (() => unknown) | undefined) {
    setAfterClose(() => action);
    onClose();
  }
  function handleClosed() {
    setAfterClose(undefined);
    afterClose?.();
  }

  const report = (type: ReportTarget['type']) =>
    closeThen(() => dispatch(showReportModal({ type, id: item.id, userId: item.userId })));

  const hide = (change: AppThunk<Promise<boolean>>) =>
    run(async () => {
      if (await dispatch(change)) closeThen(onHidden);
    });

  async function copyLink({ id, title }: Topic) {
    const isCopied = await setStringAsync(
      getMentionValue(TRIGGER_MENTION_TOPIC, { id, name: title }),
    );
    onClose();
    if (!isCopied) return addMessage(MESSAGES.Common.error);
    addMessage(COPIED_MESSAGE, { type: 'success' });
    trackEvent('click_community_copyLink');
  }

  const isHideable = canHide && !isOwn;
  const topic = 'groupId' in item ? item : undefined;
  const post = 'topicId' in item ? item : undefined;
  const entries: (Entry | false | undefined)[] = [
    item.canReport && {
      title: topic ? 'Report topic' : 'Report comment',
      description: REPORT_DESCRIPTION,
      onPress: () => report(topic ? 'topic' : 'post'),
    },
    isHideable &&
      topic && {
        title: 'Hide topic',
        description: 'Stop seeing this post.',
        onPress: () => hide(hideTopic(topic)),
      },
    isOwn && {
      title: 'Edit',
      onPress: () =>
        closeThen(() =>
          post ? onEditPost?.(post) : dispatch(showEditTopicModal({ topicId: item.id })),
        ),
    },
    isOwn &&
      post?.canDelete && { title: 'Delete', onPress: () => closeThen(() => onDeletePost?.(post)) },
    isHideable && {
      title: 'Block this user',
      description: 'Stop seeing all activities from this person.',
      onPress: () => hide(blockAuthor(item)),
    },
    item.canReport && {
      title: 'Report this user',
      description: 'We won’t let the author know who reported them.',
      onPress: () => report('user'),
    },
    topic && { title: 'Copy Link', onPress: () => copyLink(topic) },
  ];

  return (
    <BottomSheet label="Actions" isOpen={isOpen} onClose={onClose} onClosed={handleClosed}>
      <Col px="screen">
        {entries.map(
          (entry) =>
            entry && <CommunityReportButton key={entry.title} {...entry} disabled={isBusy} />,
        )}
        <Button type="outline" title="Cancel" mt={5} onPress={onClose} />
      </Col>
    </BottomSheet>
  );
}

const CommunityReportButton = ({ title, description, ...props }: Entry & { disabled: boolean }) => (
  <Touchable {...props} style={[styles.entry, props.disabled && styles.disabled]}>
    <Text weight="semiBold" textAlign="center" text={title} />
    {description ? (
      <Text variant="small" color={color.textSecondary} textAlign="center" text={description} />
    ) : null}
  </Touchable>
);

const styles = StyleSheet.create({
  entry: {
    justifyContent: 'center',
    minHeight: 52,
    paddingVertical: spacing[3],
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  disabled: { opacity: 0.5 },
});
