export type Query = Record<string, string | undefined> & { lists: Record<string, string[]> };

const decode = (text: string) => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return text;
  }
};

/** A path with a broken percent-escape is taken as it is written. */
export const toReadableUrl = (url: string) =>
  url.replace(/^[^?]*/, (path) => {
    try {
      decodeURIComponent(path);
      return path;
    } catch {
      return path.replaceAll('%', '%25');
    }
  });

/** Names come from outside: "constructor" must find nothing here. */
const createTable = <T>(): Record<string, T> => Object.create(null);

/** Reads "a=1&b[]=x&b[]=y": plain values by name, lists under `lists`; an empty list comes as "b=". */
export function parseQuery(text: string): Query {
  const lists = createTable<string[]>();
  const values = createTable<string>();
  for (const pair of text.split('&').filter(Boolean)) {
    const [name = '', ...rest] = pair.split('=');
    const key = decode(name);
    const value = decode(rest.join('='));
    if (key.endsWith('[]')) {
      const list = key.slice(0, -2);
      lists[list] = [...(lists[list] ?? []), value];
    } else {
      values[key] = value;
    }
  }
  return Object.assign(values, { lists }) as Query;
}
