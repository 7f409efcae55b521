import { initMarketing, setMarketingUser, trackAppStatus, trackLoginEvent } from './marketing';

jest.mock('./hasSdk', () => ({ hasSdk: () => true }));
jest.mock('./buildKeys', () => ({ buildKeys: { MOENGAGE_APP_ID: 'workspace' } }));

const mockCalls: unknown[][] = [];
jest.mock(
  'react-native-moengage',
  () => {
    const calls = ['initialize', 'setAppStatus', 'trackEvent', 'identifyUser', 'setUserEmailID'];
    const note =
      (call: string) =>
      (...args: unknown[]) =>
        void mockCalls.push([call, ...args]);
    class MoEProperties {
      dates = {};
      texts = {};
      addDateAttribute = (name: string, time: string) =>
        Object.assign(this.dates, { [name]: time });
      addAttribute = (name: string, text: string) => Object.assign(this.texts, { [name]: text });
    }
    return {
      default: Object.fromEntries(calls.map((call) => [call, note(call)])),
      MoEAppStatus: { Install: 0, Update: 1 },
      MoEProperties,
    };
  },
  { virtual: true },
);

test('the service gets each call in its own terms', () => {
  initMarketing();
  trackAppStatus('Update');
  trackLoginEvent('Apple');
  setMarketingUser({ email: 'mei@nolu.test' });
  const event = { dates: { click_date: expect.any(String) }, texts: { provider: 'Apple' } };
  expect(mockCalls).toEqual([
    ['initialize', 'workspace'],
    ['setAppStatus', 1],
    ['trackEvent', 'User_Sign in_Clicked', expect.objectContaining(event)],
    ['identifyUser', 'mei@nolu.test'],
    ['setUserEmailID', 'mei@nolu.test'],
  ]);
});
