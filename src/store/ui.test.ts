import { createStore } from '.';
import { ThunkApi } from './ThunkApi';
import { getFlashMessage } from './ui';

test('an error message stays until the same request is retried', async () => {
  const { dispatch, getState } = createStore();
  const message = () => getFlashMessage(getState())?.message;
  const api = new ThunkApi('tries');
  const send = () => Promise.reject(new Error('Closed for a moment'));
  const save = api.post('/save', 'save', { withoutNormalize: true, send });
  const read = api.post('/read', 'read', { withoutNormalize: true, send });

  await dispatch(save());
  expect(message()).toBeTruthy();
  const failure = message();
  const reading = dispatch(read());
  expect(message()).toBe(failure);
  await reading;
  dispatch(read());
  expect(message()).toBe('');
});
