import { createStore } from '.';
import { NOBODY, setCurrentUser } from './entities/users/auth';
import { userSchema } from './entities/users/users';
import { USER_LOGOUT } from './signOut';
import { ThunkApi } from './ThunkApi';

/** The request for the user's record, answered when the test says so. */
function askWhoIsSignedIn() {
  let answer: () => void = () => undefined;
  const waiting = new Promise<object>((resolve) => {
    answer = () => resolve({ data: { id: 1, email: 'first@nolu.test' } });
  });
  const api = new ThunkApi('users', userSchema);
  const request = api.post('/auth', 'me/detail', { send: () => waiting });
  return { api, request, answer };
}

test('an answer that comes after the sign-out reaches nobody', async () => {
  const store = createStore();
  const { request, answer } = askWhoIsSignedIn();
  const asked = store.dispatch(request());
  store.dispatch({ type: USER_LOGOUT });
  answer();
  await asked;
  expect(store.getState().auth.currentUser).toEqual(NOBODY);
  expect(store.getState().ui.requests).toEqual({});

  await store.dispatch(request());
  expect(store.getState().auth.currentUser).toMatchObject({ email: 'first@nolu.test' });
});

test('what one user began does not go on for the next', async () => {
  const store = createStore();
  const { api, request, answer } = askWhoIsSignedIn();
  const signIn = api.misc('signIn', async ({ dispatch }) => {
    await dispatch(request());
    dispatch(setCurrentUser({ token: 'of the first' }));
  });
  const flow = store.dispatch(signIn());
  store.dispatch({ type: USER_LOGOUT });
  answer();
  await flow;
  expect(store.getState().auth.token).toBeUndefined();
});
