import { localServer } from './localServer';
import { storage } from './storage';

const TOKEN_KEY = 'nolu-device-token';

/** The name under which this device registers with the local server, which has no push service. */
export async function getLocalDeviceToken() {
  if (!localServer) return undefined;
  const saved = await storage.get(TOKEN_KEY);
  if (saved) return saved;
  const token = `local-${Math.random().toString(36).slice(2)}`;
  await storage.set(TOKEN_KEY, token);
  return token;
}
