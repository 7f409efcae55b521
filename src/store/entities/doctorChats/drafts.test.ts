import { createStore } from '#/store';
import { sendRequest } from '#/store/httpClient';
import { USER_LOGOUT } from '#/store/signOut';
import { sendDraft } from './drafts';
import { addMessage } from './messages';

jest.mock('#/store/httpClient');

test('a question that is still being sent at sign-out does not hold back the next user', async () => {
  const { dispatch } = createStore();
  const send = (text: string) =>
    dispatch(
      sendDraft('new', { data: { conversationId: null, message: { text } }, flow: addMessage }),
    );
  jest.mocked(sendRequest).mockReturnValueOnce(new Promise(() => undefined));
  send('First');
  send('Pressed twice');
  dispatch({ type: USER_LOGOUT });

  jest.mocked(sendRequest).mockResolvedValueOnce({ data: { id: 2, conversationId: 1 } });
  expect(await send('Second')).toMatchObject({ id: 2 });
  expect(sendRequest).toHaveBeenCalledTimes(2);
});
