import { createStore } from '#/store';
import { setCurrentUser } from '#/store/entities/users/auth';
import { sendRequest } from '#/store/httpClient';
import { USER_LOGOUT } from '#/store/signOut';
import { addUserActivityLogMisc } from './trackingChanges';

jest.mock('#/store/httpClient');

test('a change that a sign-out has ended refreshes nothing', async () => {
  const { dispatch } = createStore();
  dispatch(setCurrentUser({ user: { id: 1 }, token: 'hers' }));
  const response = Promise.reject(new Error('Cancelled'));
  jest.mocked(sendRequest).mockReturnValueOnce(response);
  const change = dispatch(addUserActivityLogMisc({ data: { value: 'PILL', activityAt: '' } }));
  dispatch({ type: USER_LOGOUT });
  await change;
  expect(sendRequest).toHaveBeenCalledTimes(1);
});
