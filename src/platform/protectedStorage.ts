import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { storage } from './storage';
import type { Storage } from './storage.types';

const KEY_NAME = 'nolu-storage-key';

/**
 * The keychain only suits small secrets, so it holds one key, and values are encrypted with that
 * key in ordinary storage.
 */
let keyLoading: Promise<AESEncryptionKey> | undefined;

function encryptionKey() {
  // Don't cache a failure: the keychain may still be locked.
  keyLoading ??= loadKey().catch((error) => {
    keyLoading = undefined;
    throw error;
  });
  return keyLoading;
}

async function loadKey() {
  const saved = await SecureStore.getItemAsync(KEY_NAME);
  if (saved) return AESEncryptionKey.import(saved, 'base64');
  const key = await AESEncryptionKey.generate();
  await SecureStore.setItemAsync(KEY_NAME, await key.encoded('base64'), {
    // A push can start the app while the phone is locked, and must not find her signed out.
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
  });
  return key;
}

export const protectedStorage: Omit<Storage, 'clear'> = {
  async get(key) {
    const saved = await storage.get(key);
    if (saved === null) return null;
    const bytes = await aesDecryptAsync(AESSealedData.fromCombined(saved), await encryptionKey());
    return new TextDecoder().decode(bytes);
  },
  async set(key, value) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(value), await encryptionKey());
    await storage.set(key, await sealed.combined('base64'));
  },
  remove: (key) => storage.remove(key),
};
