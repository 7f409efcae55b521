import type { Appointment } from '#/store/entities/orders/types';
import { progressOf, stepsOf } from './progress';
import type { Order, OrderItem } from './tables';

const CALL: Appointment = {
  title: 'Video call',
  startTime: '2026-03-20T06:00:00.000Z',
  endTime: '2026-03-20T06:10:00.000Z',
  notes: [],
};

function stateAt(time: string, kinds: readonly OrderItem['kind'][]) {
  const order: Order = {
    id: 1,
    accountId: 1,
    status: 'processing',
    dateCreated: '2026-03-18T02:00:00.000Z',
    dateModified: '2026-03-18T02:00:00.000Z',
    items: kinds.map((kind) => ({ name: 'Item', price: 1, quantity: 1, kind })),
    shipping: {},
    metaData: [],
  };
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
