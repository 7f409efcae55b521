import { createStore } from '.';
import { NOBODY, setCurrentUser } from './entities/users/auth';
import { userSchema } from './entities/users/users';
import { USER_LOGOUT } from './signOut';
import { ThunkApi } from './ThunkApi';

/** Holds back the user record's response until the test releases it. */
function delayedUserRequest() {
  let respond: () => void = () => undefined;
  const response = new Promise<object>((resolve) => {
    respond = () => resolve({ data: { id: 1, email: 'first@nolu.test' } });
  });
  const api = new ThunkApi('users', userSchema);
  const request = api.post('/auth', 'me/detail', { send: () => response });
  return { api, request, respond };
}

test('a response that arrives after sign-out is dropped', async () => {
  const store = createStore();
  const { request, respond } = delayedUserRequest();
  const pending = store.dispatch(request());
  store.dispatch({ type: USER_LOGOUT });
  respond();
  await pending;
  expect(store.getState().auth.currentUser).toEqual(NOBODY);
  expect(store.getState().ui.requests).toEqual({});

  await store.dispatch(request());
  expect(store.getState().auth.currentUser).toMatchObject({ email: 'first@nolu.test' });
});

test('a flow stops when its user signs out', async () => {
  const store = createStore();
  const { api, request, respond } = delayedUserRequest();
  const signIn = api.misc('signIn', async ({ dispatch }) => {
    await dispatch(request());
    dispatch(setCurrentUser({ token: 'of the first' }));
  });
  const flow = store.dispatch(signIn());
  store.dispatch({ type: USER_LOGOUT });
  respond();
  await flow;
  expect(store.getState().auth.token).toBeUndefined();
});
