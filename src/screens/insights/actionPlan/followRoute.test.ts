import { CONCIERGE_CHAT_PARAMS } from '#/constants/doctorChat';
import type { UserAction } from '#/records/actionPlans';
import { getResetToGetCareRouteLevel2, navigateToServed, resetMainStack } from '#/routing/navigate';
import { store } from '#/store';
import { openProduct } from '#/store/actionButtons';
import { followRoute } from './followRoute';

jest.mock('#/routing/navigate', () => ({
  ...jest.requireActual('#/routing/navigate'),
  navigateToServed: jest.fn(),
  resetMainStack: jest.fn(),
}));
jest.mock('#/store/actionButtons', () => ({ openProduct: jest.fn(() => () => undefined) }));

const CONVERSATION = 'SCREEN_NFW_CONVERSATION_SCREEN';
const LEVEL_2 = { categoryLevel: 2 };

test.each<[string, Omit<UserAction, 'value'>, unknown[][]]>([
  ['a product key wins over a route', { route: { productKey: 'P', route: CONVERSATION } }, [['P']]],
  [
    'the conversation screen opens the concierge chat, whatever holds it',
    { route: { route: 'STACK_SETTINGS', value: CONVERSATION } },
    [[CONVERSATION, CONCIERGE_CHAT_PARAMS]],
  ],
  [
    'a route opens on its nested screen',
    { route: { route: 'STACK_SETTINGS', value: 'SCREEN_PROFILE' } },
    [['STACK_SETTINGS', { screen: 'SCREEN_PROFILE' }]],
  ],
  [
    'a health need opens its Get Care category',
    { route: '7', params: LEVEL_2 },
    [[getResetToGetCareRouteLevel2('7', 'PLAN')]],
  ],
  ['level 2 without a health need does nothing', { route: { route: 'X' }, params: LEVEL_2 }, []],
])('%s', (_, action, expected) => {
  jest.clearAllMocks();
  store.dispatch(followRoute({ value: 'NAVIGATE_TO', ...action }, 'PLAN'));
  const effects: unknown[] = [
    ...jest.mocked(openProduct).mock.calls,
    ...jest.mocked(navigateToServed).mock.calls,
    ...jest.mocked(resetMainStack).mock.calls,
  ];
  expect(effects).toEqual(expected);
});
