import AsyncStorage from '@react-native-async-storage/async-storage';
import { act } from '@testing-library/react-native';
import { dismissAllNotificationsAsync } from 'expo-notifications';
import { Linking } from 'react-native';
import { store } from '#/store';
import { logout } from '#/store/entities/users/logout';
import { openDialogs, showDialog } from '#/utils/dialogs';
import { expectRoute, open, phoneTest, see, signIn } from '../phone/driver';
import { LINKS, type Link } from './linkTable';

phoneTest('opens the main tabs', 'pill@nolu.test', async () => {
  await open('STACK_INSIGHTS');
  await open('SCREEN_DOCTOR_CHAT_MAIN');
  await open('STACK_COMMUNITY');
  await open('STACK_TELEHEALTH');
  await open('SCREEN_SETTINGS');
});

phoneTest('opens the tabs of the employer edition', 'employee@nolu.test', async () => {
  await open('STACK_NFW_GET_CARE');
  await open('SCREEN_NFW_TRACKERS');
});

async function followLinks(links: Link[]) {
  for (const [path, route, text] of links) {
    const [, listener] = jest.mocked(Linking.addEventListener).mock.lastCall ?? [];
    await act(async () => listener?.({ url: `noluapp://${path}` }));
    await expectRoute(route);
    // On phones the system draws this page's only text, its title.
    if (path !== 'wooCommerce') await see(text);
  }
}

phoneTest('opens the signed-out links', null, () => followLinks(LINKS.signedOut));

phoneTest("opens an employee's links", 'employee@nolu.test', () => followLinks(LINKS.employee));

phoneTest(
  "opens a member's links, and keeps nothing of them for the next user",
  'pill@nolu.test',
  async () => {
    await open('SCREEN_JOURNEY');
    await open('STACK_COMMUNITY');
    await open('STACK_BIRTH_CONTROL_REFILL');
    await followLinks(LINKS.pill);
    showDialog('Delete this log?');
    const { token = '' } = store.getState().auth;
    const hers = [token, 'pill@nolu.test', 'Mei', 'MorningMoon', 'NL-2041', 'Dr Farah Rahman'];
    const findInStore = () =>
      hers.filter((text) => JSON.stringify(store.getState()).includes(text));
    expect(findInStore()).toEqual(hers);

    // As if her link had launched the app: the next user must not be led there.
    jest.mocked(Linking.getInitialURL).mockResolvedValue('noluapp://signup');
    jest.mocked(dismissAllNotificationsAsync).mockClear();
    await act(() => store.dispatch(logout()));
    await see('Welcome to Nolu');
    await expectRoute('SCREEN_BOARDING');
    jest.mocked(Linking.getInitialURL).mockResolvedValue(null);
    await signIn('new@nolu.test');

    expect(findInStore()).toEqual([]);
    expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual([
      'LAST_USER_ID',
      'LATEST_INSTALLED_VERSION',
      'nolu-device-token',
    ]);
    expect(openDialogs.get()).toEqual([]);
    expect(dismissAllNotificationsAsync).toHaveBeenCalled();
  },
);
