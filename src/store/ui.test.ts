import { createStore } from '.';
import { ThunkApi } from './ThunkApi';
import { getFlashMessage } from './ui';

test('what was said of a failed try goes when she tries again, and not before', async () => {
  const { dispatch, getState } = createStore();
  const said = () => getFlashMessage(getState())?.message;
  const api = new ThunkApi('tries');
  const send = () => Promise.reject(new Error('Closed for a moment'));
  const save = api.post('/save', 'save', { withoutNormalize: true, send });
  const read = api.post('/read', 'read', { withoutNormalize: true, send });

  await dispatch(save());
  expect(said()).toBeTruthy();
  const failure = said();
  const reading = dispatch(read());
  expect(said()).toBe(failure);
  await reading;
  dispatch(read());
  expect(said()).toBe('');
});
