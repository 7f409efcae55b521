import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '#/store';
import { setCurrentUser } from '#/store/entities/users/auth';
import { subscribe } from '#/store/realtime/connection';
import { useChannel } from './useChannel';

jest.mock('#/store/realtime/connection', () => ({ subscribe: jest.fn() }));
jest.mock('#/platform/loadChunk', () => ({
  loadChunk: async () => require('#/store/realtime/connection'),
}));

const CREATED = 'doctor-chat-conversation.message.created';

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

test("passes on other people's messages, and reports reconnections only", async () => {
  store.dispatch(setCurrentUser({ user: { id: 1 }, token: 'token' }));
  const [onMessage, onReconnect] = [jest.fn(), jest.fn()];
  jest.spyOn(Date, 'now').mockReturnValue(0);
  renderHook(() => useChannel('private-user.1', { [CREATED]: onMessage }, onReconnect), {
    wrapper,
  });
  await waitFor(() => expect(subscribe).toHaveBeenCalled());
  const subscriber = jest.mocked(subscribe).mock.lastCall?.[2];

  subscriber?.onSubscribed(false);
  expect(onReconnect).not.toHaveBeenCalled();
  subscriber?.onSubscribed(true);
  expect(onReconnect).toHaveBeenCalledTimes(1);

  for (const id of [1, '1', 2]) subscriber?.onEvent(CREATED, { data: { fromUser: { id } } });
  expect(onMessage.mock.calls).toEqual([[{ data: { fromUser: { id: 2 } } }]]);
});
