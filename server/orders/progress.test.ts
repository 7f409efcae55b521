import type { Appointment } from '#/records/orders';
import { compareOrders, progressOf, stepsOf } from './progress';
import type { Order, OrderItem } from './tables';

const CALL: Appointment = {
  title: 'Video call',
  startTime: '2026-03-20T06:00:00.000Z',
  endTime: '2026-03-20T06:10:00.000Z',
  notes: [],
};

const ORDER: Order = {
  id: 1,
  accountId: 1,
  status: 'processing',
  dateCreated: '2026-03-18T02:00:00.000Z',
  dateModified: '2026-03-18T02:00:00.000Z',
  items: [],
  shipping: {},
  metaData: [],
};

function stateAt(time: string, kinds: readonly OrderItem['kind'][]) {
  const items = kinds.map((kind) => ({ name: 'Item', price: 1, quantity: 1, kind }));
  const order = { ...ORDER, items };
  const progress = progressOf(order, CALL, new Date(`2026-03-20T${time}Z`));
  const reached = stepsOf(progress).filter(({ isActive }) => isActive);
  return [progress.status, ...reached.map(({ label }) => label)];
}

test.each([
  ['during a call', '06:09', ['call'], 'processing', ['Order received']],
  ['after a call', '06:10', ['call'], 'completed', ['Order received', 'Video call']],
  [
    'after a call, before its parcel',
    '06:10',
    ['call', undefined],
    'processing',
    ['Order received', 'Video call'],
  ],
  [
    'after a sample, before its results',
    '06:10',
    ['test'],
    'processing',
    ['Order received', 'Video call'],
  ],
] as const)('%s', (_, time, kinds, status, reached) => {
  expect(stateAt(time, kinds)).toEqual([status, ...reached]);
});

test('the next appointment comes first, and the latest order after the appointments', () => {
  const orders = [
    { id: 'goods', dateModified: '2026-03-18' },
    { id: 'later goods', dateModified: '2026-03-19' },
    { id: 'call on 22 March', dateModified: '2026-03-17', day: 22 },
    { id: 'call on 21 March', dateModified: '2026-03-16', day: 21 },
    { id: 'past call', dateModified: '2026-03-15', day: 14 },
  ].map(({ id, dateModified, day }, index) => {
    const [startTime, endTime] = [`2026-03-${day}T06:00`, `2026-03-${day}T06:10`];
    const booked = day === undefined ? undefined : { ...CALL, startTime, endTime, title: id };
    const order = { ...ORDER, dateModified, id: index };
    return { id, order: progressOf(order, booked, new Date('2026-03-20T02:00Z')) };
  });
  const sorted = orders.toSorted((a, b) => compareOrders(a.order, b.order));
  expect(sorted.map(({ id }) => id)).toEqual([
    'call on 21 March',
    'call on 22 March',
    'later goods',
    'goods',
    'past call',
  ]);
});
