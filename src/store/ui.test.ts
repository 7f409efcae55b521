import { createStore } from '#/store';
import { forgotPassword, resendEmailVerification } from './entities/users/authRequests';
import { httpClient } from './httpClient';
import { getFlashMessage } from './ui';

test('what was said of a failed try goes when she tries again, and not before', async () => {
  const { dispatch, getState } = createStore();
  const said = () => getFlashMessage(getState())?.message;
  const request = { data: { email: 'ann@nolu.test' } };

  jest.spyOn(httpClient, 'post').mockRejectedValueOnce(new Error('Closed for a moment'));
  await dispatch(forgotPassword(request));
  expect(said()).toBeTruthy();

  jest.spyOn(httpClient, 'post').mockReturnValue(new Promise(() => undefined));
  dispatch(resendEmailVerification(request));
  expect(said()).toBeTruthy();
  dispatch(forgotPassword(request));
  expect(said()).toBe('');
});
