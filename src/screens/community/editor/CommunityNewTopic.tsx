import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Input } from '#/components/elements/fields/Input';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { ConfirmDialog } from '#/components/shared/ConfirmDialog';
import { ListStatus } from '#/components/shared/ListStatus';
import { COMMUNITY_TITLE_MAX_CHARS } from '#/constants/community';
import { MESSAGES } from '#/constants/messages';
import { useDebounce } from '#/hooks/useDebounce';
import { useDraft } from '#/hooks/useDraft';
import { useNotification } from '#/hooks/useNotification';
import { usePagedList } from '#/hooks/usePagedList';
import { useParams } from '#/hooks/useParams';
import { trackEvent } from '#/platform/analytics';
import type { Topic } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import { createDrafts } from '#/store/createDrafts';
import { addTopicMisc } from '#/store/entities/community/topicFlows';
import { fetchSuggestionTopics, getTopicsSimilar } from '#/store/entities/community/topics';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { flattenMentions } from '#/utils/mentions';
import { GroupNameHeader } from '../components/GroupNameHeader';
import { useSelection } from '../components/useSelection';
import {
  COMMUNITY_DESCRIPTION_MIN_CHARS,
  COMMUNITY_TITLE_MIN_CHARS,
  TOPICS_FAILED_TEXT,
} from '../constants';
import { TopicListItem } from '../feed/TopicListItem';
import { TopicSkeleton } from '../feed/TopicSkeleton';
import { MenuActionsModal } from '../moderation/MenuActionsModal';
import { LengthWarning } from './LengthWarning';
import { TopicTextField } from './TopicTextField';
import { useSaveTopic } from './useSaveTopic';
import { Warning } from './Warning';

const EMPTY_TOPIC = { title: '', description: '', wasSent: false };
const topicDrafts = createDrafts<typeof EMPTY_TOPIC>('topicDrafts');

export function CommunityNewTopic() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { addMessage } = useNotification();
  const group = useParams<'SCREEN_COMMUNITY_NEW_TOPIC'>()?.group;
  const draft = useDraft(topicDrafts, String(group?.id), EMPTY_TOPIC);
  const { title, description, wasSent } = draft.values;
  const userId = useAppSelector(getCurrentUser).id;
  const settledTitle = useDebounce(title, 300);
  const hasTitle = settledTitle !== '';
  const suggestions = useAppSelector(getTopicsSimilar);
  // By characters, because half an emoji can't be sent.
  const q = [...settledTitle].slice(0, COMMUNITY_TITLE_MAX_CHARS).join('');
  const query = { source: 'SIMILAR', q } as const;
  const list = usePagedList(fetchSuggestionTopics, query, suggestions, hasTitle);
  const menu = useSelection<Topic>();

  /** Nothing is lost once the topic is posted, nor while it is being sent, as its text is kept. */
  const isSent = useRef(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const leave = useRef<() => void>(undefined);
  usePreventRemove(title !== '' || description !== '', ({ data: { action } }) => {
    leave.current = () => navigation.dispatch(action);
    // A tapped notification leaves the draft as it is.
    if (isSent.current || action.type === 'NAVIGATE') leave.current();
    else setIsLeaving(true);
  });

  const { save, isSaving, languageDialog } = useSaveTopic(
    MESSAGES.CommunityNewTopic.successSubmit,
    (topic, isPageOpen) => {
      if (!isPageOpen) return;
      navigation.dispatch(StackActions.replace('SCREEN_TOPIC_DETAIL', { topicId: topic.id }));
      trackEvent('view_topic_detail', { topicId: String(topic.id), topicName: topic.title });
    },
  );

  const similar = hasTitle ? suggestions.data : [];
  // This topic, if it has arrived without a response.
  const earlier = similar.filter((topic) => wasSent && topic.userId === userId);
  const [wasSentBefore] = useState(wasSent);
  const hasArrived =
    wasSentBefore &&
    earlier.some(
      (topic) => topic.title === title.trim() && topic.description === description.trim(),
    );
  const handleArrival = useEffectEvent(() => {
    draft.end();
    addMessage(MESSAGES.CommunityNewTopic.successSubmit, { type: 'success' });
  });
  useEffect(() => {
    if (hasArrived) handleArrival();
  }, [hasArrived]);
  const isDuplicate = similar.some(
    (topic) => topic.title.toLowerCase() === title.toLowerCase() && !earlier.includes(topic),
  );
  const isComplete =
    title.length >= COMMUNITY_TITLE_MIN_CHARS &&
    title.length <= COMMUNITY_TITLE_MAX_CHARS &&
    description.length >= COMMUNITY_DESCRIPTION_MIN_CHARS;

  function submit(groupId: number) {
    draft.change({ wasSent: true });
    const data = { title, description };
    save(data, async () => {
      isSent.current = true;
      const result = await dispatch(addTopicMisc({ groupId, draftId: draft.id, data }));
      if (!requestOK(result, addTopicMisc)) {
        isSent.current = false;
        return undefined;
      }
      draft.end();
      return result.payload;
    });
  }

  return (
    <Page px={0}>
      <ScrollArea keyboardShouldPersistTaps="handled">
        <Col px="screen">
          <GroupNameHeader imageUri={group?.icon} headerText="New Topic" />
          <Input
            isBoxed
            placeholder="Short title..."
            renderErrorMessage={false}
            rightIcon={hasTitle && list.isLoading && <Loading />}
            value={title}
            onChangeText={(text) => draft.change({ title: flattenMentions(text) })}
          />
          <LengthWarning
            name="Title"
            text={title}
            minimum={COMMUNITY_TITLE_MIN_CHARS}
            maximum={COMMUNITY_TITLE_MAX_CHARS}
            delay={300}
          />
          <TopicTextField
            value={description}
            onChange={(text) => draft.change({ description: text })}
          />
          {description !== '' && title === '' && <Warning text="Topic title is required!" />}
          <LengthWarning
            name="Content"
            text={description}
            minimum={COMMUNITY_DESCRIPTION_MIN_CHARS}
            delay={500}
          />
          {isDuplicate && (
            <Warning text="This topic already exists! Pick a different one or visit the existing topic." />
          )}
          <Text weight="semiBold" my={5}>
            Here are some similar existing topics based on your keywords:
          </Text>
          {similar.map(({ id }) => (
            <TopicListItem key={id} topicId={id} onPressThreeDots={menu.open} />
          ))}
          {hasTitle && (
            <ListStatus
              isSection
              list={list}
              isEmpty={similar.length === 0}
              emptyText="No similar topics yet."
              failedText={TOPICS_FAILED_TEXT}
              placeholder={<TopicSkeleton />}
            />
          )}
        </Col>
      </ScrollArea>
      <Button
        title="Submit"
        mx="screen"
        mt={2}
        disabled={isDuplicate || !isComplete}
        loading={isSaving}
        onPress={() => group && submit(group.id)}
      />
      <BottomSafeAreaView />
      {menu.item && (
        <MenuActionsModal
          item={menu.item}
          isOpen={menu.isOpen}
          onClose={menu.close}
          canHide={false}
        />
      )}
      {languageDialog}
      <ConfirmDialog
        title="Delete Draft"
        question="Are you sure you want to delete your draft?"
        isVisible={isLeaving}
        onConfirm={() => {
          draft.end();
          leave.current?.();
        }}
        onClose={() => setIsLeaving(false)}
      />
    </Page>
  );
}
