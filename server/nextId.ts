import type { Data } from './data';

/** A new id for a record of any list. */
export function nextId(data: Data) {
  data.lastId += 1;
  return data.lastId;
}
