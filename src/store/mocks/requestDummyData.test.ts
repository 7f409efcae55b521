import { createStore } from '#/store';
import { COMMUNITY_ENDPOINTS, ENDPOINTS } from '../endpoints';
import { ThunkApi } from '../ThunkApi';

const { MY_GROUPS } = COMMUNITY_ENDPOINTS;
const listOf = (length: number) => Array(length).fill(expect.anything());

test.each([
  ['a search', ENDPOINTS.MEDICATIONS, { q: 'x' }, listOf(5)],
  ['the joined groups', MY_GROUPS, {}, listOf(10)],
  ["a group's topics", `${MY_GROUPS}/:groupId/topics`, { groupId: 12 }, listOf(3)],
  [
    'any reminder',
    ENDPOINTS.NOTIFICATION_REMINDERS,
    { notificationId: 42 },
    expect.objectContaining({ question: listOf(6) }),
  ],
  ['an address without a sample', `${ENDPOINTS.INSIGHTS}/items/:id`, { id: 2 }, []],
])('dummyData answers %s without the network', async (_, path, args, expected) => {
  const fetch = jest.spyOn(globalThis, 'fetch');
  const request = new ThunkApi('sample').fetch<object, unknown>(path, '', {
    withoutNormalize: true,
    dummyData: true,
  });
  expect(await createStore().dispatch(request(args)).unwrap()).toEqual(expected);
  expect(fetch).not.toHaveBeenCalled();
});
