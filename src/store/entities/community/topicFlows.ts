import { trackEvent } from '#/platform/analytics';
import type { EditedVersion, Topic } from '#/records/community';
import { isLoading } from '#/store/isLoading';
import { requestOK } from '#/store/results';
import type { FulfilledPayload } from '#/store/sources';
import type { AppThunk, OfDraft } from '#/store/ThunkApi';
import { markFeedsStale } from './feeds';
import { getImageChanges, type ImageInput } from './imageChanges';
import { isEditedElsewhere } from './isEditedElsewhere';
import { addTopic, editTopic, likeTopic, type TopicText, topicApi, unLikeTopic } from './topics';

type TopicInput = { data: TopicText & ImageInput };

const savedTopic = ({ normalized }: FulfilledPayload<Topic>) =>
  Object.values(normalized.entities.topics ?? {})[0];

export const addTopicMisc = topicApi.misc<{ groupId: number } & OfDraft & TopicInput, Topic>(
  'addTopicMisc',
  async (tools) => {
    const { args, dispatch, fail } = tools;
    const { groupId, draftId } = args;
    const { title, description } = args.data;
    const data = { title, description, ...(await getImageChanges('community_topic', tools)) };
    const result = await dispatch(addTopic({ groupId, draftId, data }));
    if (!requestOK(result, addTopic)) return fail();
    trackEvent('submit_topic');
    markFeedsStale();
    return savedTopic(result.payload) ?? fail();
  },
);

type EditInput = OfDraft & { id: number; data: TopicInput['data'] & EditedVersion };

/** Resolves without a topic if it has been changed since she opened it. */
export const editTopicMics = topicApi.misc<EditInput, Topic | undefined>(
  'editTopicMics',
  async (tools) => {
    const { args, dispatch, fail } = tools;
    const { title, description, editedAt } = args.data;
    const images = await getImageChanges('community_topic', tools);
    const data = { title, description, editedAt, ...images };
    const result = await dispatch(editTopic({ id: args.id, draftId: args.draftId, data }));
    if (requestOK(result, editTopic)) return savedTopic(result.payload) ?? fail();
    return isEditedElsewhere(result.payload) ? undefined : fail();
  },
);

/** Does nothing while another topic's like or unlike is in flight. */
export const toggleTopicLike =
  ({ id, isLiked }: Topic): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isLoading(getState(), likeTopic, unLikeTopic)) return;
    if (isLiked) await dispatch(unLikeTopic({ id }));
    else if (requestOK(await dispatch(likeTopic({ id })), likeTopic)) trackEvent('like_topic');
  };
