import type { ActionButton } from '#/records/actionPlans';
import { runAction } from './actionButtons';

const button = (userAction?: object): ActionButton =>
  JSON.parse(JSON.stringify({ label: 'Go', value: 'GO', userAction }));

test.each([
  ['a handled code', { value: 'NEXT', params: 2 }, 'page 2'],
  ['a code that this screen does not handle', { value: 'BACK' }, 'closed'],
  ['a code named like an object method', { value: 'toString' }, 'closed'],
  ['a button without an action', undefined, 'closed'],
])('%s', (_, userAction, expected) => {
  const result = runAction(button(userAction), {
    NEXT: ({ params }) => `page ${params}`,
    otherwise: () => 'closed',
  });
  expect(result).toBe(expected);
});
