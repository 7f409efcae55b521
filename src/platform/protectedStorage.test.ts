import * as SecureStore from 'expo-secure-store';
import { protectedStorage } from './protectedStorage';
import { storage } from './storage';

// The package exports no inner files.
jest.mock('../../node_modules/expo-crypto/build/aes/ExpoCryptoAES', () =>
  jest.requireActual('../../node_modules/expo-crypto/build/aes/ExpoCryptoAES.web'),
);
jest.mock('expo-secure-store');

const keychain = new Map<string, string>();
const readKeychain = jest.mocked(SecureStore.getItemAsync);

beforeEach(() => {
  readKeychain.mockImplementation(async (name) => keychain.get(name) ?? null);
  jest.mocked(SecureStore.setItemAsync).mockImplementation(async (name, value) => {
    keychain.set(name, value);
  });
});

const record = JSON.stringify({ email: 'ann@nolu.test', answers: 'x'.repeat(5_000) });

test('retries the keychain after it was locked', async () => {
  readKeychain.mockRejectedValueOnce(new Error('locked'));
  await expect(protectedStorage.set('USER', record)).rejects.toThrow('locked');
  await protectedStorage.set('USER', record);
  expect(await protectedStorage.get('USER')).toBe(record);
});

test('a large value round-trips and is stored encrypted', async () => {
  await protectedStorage.set('USER', record);
  expect(await protectedStorage.get('USER')).toBe(record);

  const saved = (await storage.get('USER')) ?? '';
  expect(Buffer.from(saved, 'base64').toString()).not.toContain('ann@nolu.test');
  expect([...keychain.values()].join('').length).toBeLessThan(100);
  await protectedStorage.remove('USER');
  expect(await protectedStorage.get('USER')).toBeNull();
});
