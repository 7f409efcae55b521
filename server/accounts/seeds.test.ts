import type { AppNotificationHistory } from '#/records/appNotifications';
import { openServer } from '../testServer';

test('the sample pill is due in the evening of the given time zone', async () => {
  const zone = 'America/New_York';
  const now = '2026-03-20T18:00:00Z';
  const server = await openServer('pill@nolu.test', { now, zone, sampleZone: zone });
  const { data } = await server.request('GET', '/protection-status');
  expect(data).toMatchObject({ protectionStatus: { upperStatus: 'Pill due today' } });

  await server.desk('clock', { now: '2026-03-21T01:00:00Z' });
  const news = await server.request<AppNotificationHistory[]>('GET', '/user/notifications');
  expect(news.data[0]).toMatchObject({
    title: 'It’s time to take your pill',
    body: expect.stringContaining('Due Fri 20 Mar'),
  });
  await server.close();
});
