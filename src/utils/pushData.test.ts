import { getNotificationHistoryId } from './pushData';

test.each([
  ['{"id":12}', 12],
  ['{"id":"12"}', 12],
  [{ id: 12 }, 12],
  ['{"id":-1}', undefined],
  ['{"id":[12]}', undefined],
  ['{"id":', undefined],
  ['null', undefined],
  [undefined, undefined],
])('the notification history %j has the id %s', (notificationHistory, id) =>
  expect(getNotificationHistoryId({ notificationHistory })).toBe(id),
);
