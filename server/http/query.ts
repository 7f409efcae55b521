const decode = (text: string) => {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '));
  } catch {
    return text;
  }
};

/** Escapes a broken percent-escape in the path, so that the router responds with the usual 404. */
export const escapeBrokenPath = (url: string) =>
  url.replace(/^[^?]*/, (path) => {
    try {
      decodeURIComponent(path);
      return path;
    } catch {
      return path.replaceAll('%', '%25');
    }
  });

/** Parses "a=1&b[]=x&b[]=y" into `{ a: '1', b: ['x', 'y'] }`. */
export function parseQuery(text: string) {
  // No prototype, because the keys come from outside.
  const query: Record<string, string | string[]> = Object.create(null);
  for (const pair of text.split('&').filter(Boolean)) {
    const [name = '', ...rest] = pair.split('=');
    const key = decode(name);
    const value = decode(rest.join('='));
    if (key.endsWith('[]')) {
      const list = key.slice(0, -2);
      query[list] = [query[list] ?? [], value].flat();
    } else {
      query[key] = value;
    }
  }
  return query;
}
