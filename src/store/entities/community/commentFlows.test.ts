import { MESSAGES } from '#/constants/messages';
import type { CommunityPost } from '#/records/community';
import { createStore } from '#/store';
import { HttpError, sendRequest } from '#/store/httpClient';
import { getFlashMessage } from '#/store/ui';
import { addPostMics, deleteComment } from './commentFlows';
import { commentSource, fetchTopicPosts, selectCommunityPosts } from './comments';

jest.mock('#/platform/formFile', () => ({ appendFile: jest.fn() }));
jest.mock('#/store/httpClient', () => ({
  ...jest.requireActual('#/store/httpClient'),
  sendRequest: jest.fn(),
}));

const send = jest.mocked(sendRequest);
const data = { content: 'Look', localImage: { uri: 'file:///photo.png', name: 'photo.png' } };

beforeEach(() => send.mockReset());

test('a comment is sent with the id of its uploaded picture', async () => {
  send.mockResolvedValueOnce({ data: { id: 7 } }).mockResolvedValueOnce({ data: { id: 1 } });
  await createStore().dispatch(addPostMics({ topicId: 3, data }));
  expect(send.mock.lastCall?.[0].body).toEqual({ content: 'Look', images: [7] });
});

test('a failed upload is shown, and the comment is not sent without its picture', async () => {
  send.mockRejectedValueOnce(new Error('Too large'));
  const store = createStore();
  const result = await store.dispatch(addPostMics({ topicId: 3, data }));
  expect(result.meta.requestStatus).toBe('rejected');
  expect(send).toHaveBeenCalledTimes(1);
  expect(store.getState().ui.messageBag.message).toBe(MESSAGES.AddPhoto.errorUpload);
});

test.each([
  [404, []],
  [500, [1]],
])('a comment whose deletion gives %s leaves these in the list: %j', async (status, left) => {
  const store = createStore();
  const source = commentSource(3);
  const comment = { id: 1, topicId: 3 } as CommunityPost;
  send.mockResolvedValueOnce({ data: [comment] });
  await store.dispatch(fetchTopicPosts({ source, topicId: 3, orderBy: 'latest' }));
  const response = { status, headers: new Headers(), data: {} };
  send.mockRejectedValueOnce(new HttpError('Failed', { method: 'DELETE', url: '' }, response));
  await store.dispatch(deleteComment(comment));
  expect(selectCommunityPosts(store.getState()).sources[source]?.allIds).toEqual(left);
  expect(Boolean(getFlashMessage(store.getState())?.message)).toBe(status !== 404);
});
