import { MESSAGES } from '#/constants/messages';
import { createStore } from '#/store';
import { sendRequest } from '#/store/httpClient';
import { addPostMics } from './commentFlows';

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
