import { NativeModules } from 'react-native';
import { liveChatSdk } from './liveChatSdk';

jest.mock('./hasSdk', () => ({ hasSdk: () => true }));
jest.mock('react-native', () => {
  const reactNative = jest.requireActual('react-native');
  const constants = { FilterType: {}, NotificationPriority: {}, NotificationImportance: {} };
  const names = ['setUser', 'showConversationsWithOptions', 'addListener', 'removeListeners'];
  const native = { ...constants, ...Object.fromEntries(names.map((name) => [name, jest.fn()])) };
  reactNative.NativeModules.RNFreshchatSdk = native;
  return reactNative;
});

const native = NativeModules.RNFreshchatSdk;

test('a user without a phone number gives the service the other fields', () => {
  const user = { firstName: 'Mei', lastName: 'Tan', email: 'mei@nolu.test' };
  liveChatSdk?.setUser(user, jest.fn());
  // Android needs every field.
  const sent = { ...user, phone: null, phoneCountryCode: null };
  expect(native.setUser).toHaveBeenCalledWith(sent, expect.any(Function));
});

test('the conversations are those with the tag', () => {
  liveChatSdk?.showConversations(['default']);
  expect(native.showConversationsWithOptions).toHaveBeenCalledWith({
    tags: ['default'],
    filteredViewTitle: null,
  });
});
