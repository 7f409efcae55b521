import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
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
import { useDraftId } from '#/hooks/useDraftId';
import { useInput } from '#/hooks/useInput';
import { usePagedList } from '#/hooks/usePagedList';
import { useParams } from '#/hooks/useParams';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import { addTopicMisc } from '#/store/entities/community/topicFlows';
import { fetchSuggestionTopics, getTopicsSimilar } from '#/store/entities/community/topics';
import type { Topic } from '#/store/entities/community/types';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { getUnsentTexts, keepTexts } from '#/store/unsentTexts';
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
import { TopicTextField } from './TopicTextField';
import { useSaveTopic } from './useSaveTopic';
import { Warning } from './Warning';

const isTooShort = (text: string, minimum: number) => text !== '' && text.length < minimum;

export function CommunityNewTopic() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const group = useParams<'SCREEN_COMMUNITY_NEW_TOPIC'>()?.group;
  const form = `topic in ${group?.id}`;
  const unsent = useAppSelector((state) => getUnsentTexts(state, form));
  const { inputs, setInputs } = useInput({
    title: unsent.title ?? '',
    description: unsent.description ?? '',
  });
  const { title, description } = inputs;
  const draftId = useDraftId(title === '', unsent.draftId);
  const userId = useAppSelector(getCurrentUser).id;
  const settledTitle = useDebounce(title, 300);
  const settledDescription = useDebounce(description, 500);
  const hasTitle = settledTitle !== '';
  const suggestions = useAppSelector(getTopicsSimilar);
  const query = { source: 'SIMILAR', q: settledTitle } as const;
  const list = usePagedList(fetchSuggestionTopics, query, suggestions, hasTitle);
  const menu = useSelection<Topic>();

  /** Nothing is lost once the topic is posted, nor while it is being sent, as its text is kept. */
  const isSent = useRef(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const leave = useRef<() => void>(undefined);
  usePreventRemove(title !== '' || description !== '', ({ data: { action } }) => {
    leave.current = () => navigation.dispatch(action);
    if (isSent.current) leave.current();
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
  const isDuplicate = similar.some(
    (topic) =>
      topic.title.toLowerCase() === title.toLowerCase() &&
      // Her own topic is this one, if it has arrived without a response.
      !(unsent.draftId && topic.userId === userId),
  );
  const isComplete =
    title.length >= COMMUNITY_TITLE_MIN_CHARS &&
    description.length >= COMMUNITY_DESCRIPTION_MIN_CHARS;

  function submit(groupId: number) {
    dispatch(keepTexts({ form, texts: { title, description, draftId } }));
    const data = { title, description };
    save(data, async () => {
      isSent.current = true;
      const result = await dispatch(addTopicMisc({ groupId, draftId, data }));
      if (!requestOK(result, addTopicMisc)) {
        isSent.current = false;
        return undefined;
      }
      dispatch(keepTexts({ form }));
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
            maxLength={COMMUNITY_TITLE_MAX_CHARS}
            renderErrorMessage={false}
            rightIcon={hasTitle && list.isLoading && <Loading />}
            value={title}
            onChangeText={(text) => setInputs({ title: flattenMentions(text) })}
          />
          {isTooShort(settledTitle, COMMUNITY_TITLE_MIN_CHARS) && (
            <Warning text={`Title must be min. ${COMMUNITY_TITLE_MIN_CHARS} chars`} />
          )}
          <TopicTextField
            value={description}
            onChange={(text) => setInputs({ description: text })}
          />
          {description !== '' && title === '' && <Warning text="Topic title is required!" />}
          {isTooShort(settledDescription, COMMUNITY_DESCRIPTION_MIN_CHARS) && (
            <Warning text={`Content must be min. ${COMMUNITY_DESCRIPTION_MIN_CHARS} chars`} />
          )}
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
              list={list}
              isEmpty={similar.length === 0}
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
          dispatch(keepTexts({ form }));
          leave.current?.();
        }}
        onClose={() => setIsLeaving(false)}
      />
    </Page>
  );
}
