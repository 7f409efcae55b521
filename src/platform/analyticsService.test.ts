import { TurboModuleRegistry } from 'react-native';

const INTERNAL = '@react-native-firebase/app/dist/module/internal';

jest.mock('./hasSdk', () => ({ hasSdk: () => true }));
// Jest takes the browser's file, which would load the web SDK.
jest.mock(`${INTERNAL}/nativeModule`, () =>
  jest.requireActual(`${INTERNAL}/nativeModuleAndroidIos`),
);

/** What the iPhone's SDK sends with each event. It takes no objects, which the library makes of a nested null. */
const sent: { properties: Record<string, unknown>; parameters: Record<string, unknown> } = {
  properties: {},
  parameters: {},
};

function set(target: Record<string, unknown>, name: string, value: unknown) {
  if (value === null) delete target[name];
  else if (typeof value !== 'object' && value !== undefined) target[name] = value;
}

const native = {
  NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
  FIREBASE_RAW_JSON: '{}',
  addListener: () => undefined,
  removeListeners: () => undefined,
  setUserId: async (id: unknown) => set(sent.properties, 'id', id),
  setUserProperty: async (name: string, value: unknown) => set(sent.properties, name, value),
  async setUserProperties(properties: object) {
    for (const [name, value] of Object.entries(properties)) set(sent.properties, name, value);
  },
  async setDefaultEventParameters(parameters?: object | null) {
    if (!parameters) sent.parameters = {};
    else for (const [name, value] of Object.entries(parameters)) set(sent.parameters, name, value);
  },
};

test('events name her method only while she uses it, and nothing of her after the sign-out', () => {
  jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue(native as never);
  const { clearTrackedUser, trackUserData, trackUserSignIn }: typeof import('./analytics') =
    require('./analytics');
  const ann = { id: 7, email: 'ann@nolu.test', name: 'Ann', country: 'SG' };

  trackUserSignIn(ann);
  trackUserData({ ...ann, contraceptive: 'PILL' });
  expect(sent.properties).toMatchObject({ id: '7', user_method: 'PILL' });
  expect(sent.parameters).toMatchObject({ name: 'Ann', method: 'PILL' });

  trackUserData(ann);
  expect(JSON.stringify(sent)).toContain('Ann');
  expect(JSON.stringify(sent)).not.toContain('PILL');

  clearTrackedUser();
  expect(sent).toEqual({ properties: {}, parameters: {} });
});
