import { IS_IOS_17_OR_GREATER } from '#/platform/device';

type QueryValue = string | number | boolean | null | undefined;
export type QueryRecord = { [key: string]: QueryValue | readonly QueryValue[] };

type QueryStringOptions = { encode?: boolean; snakeKey?: boolean; prefix?: string };

/** Text pasted from spreadsheets can end in a literal "\t": remove it, and trim. */
const trimText = (text: string) => text.replace(/\\t$/, '').trim();

export function serializeQueryString(
  record: QueryRecord | undefined,
  { encode = true, snakeKey = false, prefix = '?' }: QueryStringOptions = {},
) {
  if (!record) return '';
  const brackets = encode && IS_IOS_17_OR_GREATER ? '%5B%5D' : '[]';
  const write = (value: QueryValue) => {
    const text = typeof value === 'string' ? trimText(value) : String(value);
    return encode ? encodeURIComponent(text) : text;
  };

  const pairs = Object.entries(record).flatMap(([name, value]) => {
    const key = snakeKey ? snakeCase(name) : name;
    if (value === null || value === undefined) return [];
    if (!Array.isArray(value)) return [`${key}=${write(value as QueryValue)}`];
    if (value.length === 0) return [`${key}=`];
    return value.map((item) => `${key}${brackets}=${write(item)}`);
  });
  return prefix + pairs.join('&');
}

function snakeCase(key: string | undefined) {
  if (!key) return '';
  const [first = '', ...rest] = key;
  return (
    first.toLowerCase() + rest.join('').replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)
  );
}

export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  // On phones a form has no tag of its own.
  return (
    Object.prototype.toString.call(value) === '[object Object]' && !(value instanceof FormData)
  );
}

/** Copies a request body with snake-case keys and trimmed strings; other values are returned unchanged. */
export function snakeCaseObj(body: unknown): unknown {
  if (!isPlainRecord(body)) return body;
  return Object.fromEntries(
    Object.entries(body).map(([key, value]) => [snakeCase(key), snakeCaseValue(value)]),
  );
}

function snakeCaseValue(value: unknown) {
  if (Array.isArray(value)) return value.map(snakeCaseObj);
  if (typeof value === 'string') return trimText(value);
  return snakeCaseObj(value);
}

/** The text entries of a form. */
export function parseFormDataToObj(form: FormData) {
  return Object.fromEntries([...form.entries()].filter(([, value]) => typeof value === 'string'));
}
