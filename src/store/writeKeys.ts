import { nanoid } from '@reduxjs/toolkit';
import { DOUBLE_PRESS_MS } from '#/constants/doublePress';
import { tabMemory } from '#/platform/tabMemory';

type Write = { method: string; body?: unknown };

export type WriteOptions = {
  /** The write only sets a state. Trying it again is a new write, as she may have undone it since. */
  isIdempotent?: boolean;
  /** The draft of a new record. Trying it again replaces what has arrived, so she can correct it. */
  draftId?: string;
};

type Claimed = Write & { key: string };

/** The latest write of each draft, or else to each address, that the server has not accepted yet. */
const unaccepted = new Map((tabMemory.get('writeKeys') as [string, Claimed][] | undefined) ?? []);

// Without the bodies, which may hold a password. A draft needs none to be known again.
tabMemory.keep('writeKeys', () =>
  [...unaccepted].map(([name, { method, key }]): [string, Claimed] => [name, { method, key }]),
);

/** Trying the same write again gives the same key. Two uploads are never the same write. */
export function claimWriteKey(
  url: string,
  { method, body }: Write,
  { isIdempotent, draftId }: WriteOptions,
) {
  if (isIdempotent) return nanoid();
  const name = draftId ?? url;
  const latest = unaccepted.get(name);
  const isSame = latest?.method === method && (latest.body === body || draftId !== undefined);
  const key = isSame ? latest.key : nanoid();
  unaccepted.set(name, { method, body, key });
  return key;
}

/** Makes the same write a new one, except for the second half of a double press. */
export function releaseWriteKey(key: string) {
  setTimeout(() => {
    for (const [name, write] of unaccepted) if (write.key === key) unaccepted.delete(name);
  }, DOUBLE_PRESS_MS);
}

export const forgetWriteKeys = () => unaccepted.clear();
