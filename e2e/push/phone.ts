import { waitFor } from '@testing-library/react-native';
import { dismissNotificationAsync, scheduleNotificationAsync } from 'expo-notifications';
import { localServer } from '#/platform/localServer';
import { phoneTest } from '../phone/driver';

const send = (push: object) =>
  fetch(`${localServer}/dev/push`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'pill@nolu.test', ...push }),
  });

phoneTest("shows the local server's push until it is withdrawn", 'pill@nolu.test', async () => {
  await send({ title: 'Hello', data: { tag: 'greeting' } });
  // Earlier tests may have received reminders.
  const latest = () => jest.mocked(scheduleNotificationAsync).mock.lastCall?.[0];
  await waitFor(() => expect(latest()).toMatchObject({ content: { title: 'Hello' } }), {
    timeout: 20_000,
  });
  await send({ data: { withdrawn: 'greeting' } });
  await waitFor(() =>
    expect(dismissNotificationAsync).toHaveBeenLastCalledWith(latest()?.identifier),
  );
});
