import { createStore } from '.';
import { ThunkApi } from './ThunkApi';
import { getFlashMessage, notify } from './ui';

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

test('a field error goes once the form is sent, and no earlier', async () => {
  const { dispatch, getState } = createStore();
  const api = new ThunkApi('forms');
  const options = { withoutNormalize: true, send: async () => ({}) } as const;
  dispatch(notify({ message: "Name can't be blank", type: 'danger' }));
  await dispatch(api.fetch('/read', 'read', options)());
  expect(getFlashMessage(getState())?.message).toBeTruthy();
  await dispatch(api.put('/save', 'save', options)());
  expect(getFlashMessage(getState())?.message).toBe('');
});
