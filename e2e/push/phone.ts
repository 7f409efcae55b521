import { waitFor } from '@testing-library/react-native';
import { scheduleNotificationAsync } from 'expo-notifications';
import { localServer } from '#/platform/localServer';
import { phoneTest } from '../phone/driver';

phoneTest("shows the local server's push as a notification", 'pill@nolu.test', async () => {
  await fetch(`${localServer}/dev/push`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: 'pill@nolu.test', title: 'Hello' }),
  });
  // Earlier tests may have received reminders.
  const latest = () => jest.mocked(scheduleNotificationAsync).mock.lastCall;
  await waitFor(() => expect(latest()).toMatchObject([{ content: { title: 'Hello' } }]), {
    timeout: 20_000,
  });
});
