import { nanoid } from '@reduxjs/toolkit';

type Write = { method: string; body?: unknown };

/** The latest write to each address that the server has not answered yet. */
const unanswered = new Map<string, Write & { key: string }>();

/** Trying the same write again gives the same key. Two uploads are never the same write. */
export function claimWriteKey(url: string, { method, body }: Write) {
  const latest = unanswered.get(url);
  const key = latest?.method === method && latest.body === body ? latest.key : nanoid();
  unanswered.set(url, { method, body, key });
  return key;
}

/** From now on the same write is a new one. */
export function releaseWriteKey(url: string, key: string) {
  if (unanswered.get(url)?.key === key) unanswered.delete(url);
}

export const forgetWriteKeys = () => unanswered.clear();
