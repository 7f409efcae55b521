/** Turns the "%" of each broken escape into "%25", so that the text can be decoded. */
export const repairEscapes = (text: string) =>
  text.replace(/(%[0-9a-f]{2})+|%/gi, (escapes) => {
    try {
      decodeURIComponent(escapes);
      return escapes;
    } catch {
      return escapes.replaceAll('%', '%25');
    }
  });

const decode = (text: string) => decodeURIComponent(repairEscapes(text));

/** The link that a dynamic link wraps in "?link=". Any other link is returned unchanged. */
export function parseFirebaseDeepLink(link: string) {
  const inner = link.split('?link=')[1];
  return inner ? decode(inner) : link;
}

/** A query parameter of the page that a link leads to, whether or not the link is wrapped. */
export function getLinkParam(link: string, name: string) {
  const query = /\?([^#]*)/.exec(parseFirebaseDeepLink(link))?.[1] ?? '';
  const pair = query.split('&').find((candidate) => candidate.startsWith(`${name}=`));
  return pair && decode(pair.slice(name.length + 1));
}

/** What an error report may say of a link: its path can be about her health, and its query a secret. */
export const getHost = (link = '') => /^https?:\/\/(?:[^/?#]*@)?([^/?#]+)/i.exec(link)?.[1] ?? '';

/** Whether a web view can show it itself, unlike a link to another app. */
export const isPageContent = (url: string) => /^(https?|about|blob|data):/i.test(url);

/** An id from outside the app, if it is a whole positive number. */
export function parseId(value: unknown) {
  const isDigits = typeof value !== 'object' && /^[1-9]\d{0,14}$/.test(String(value));
  return isDigits ? Number(value) : undefined;
}
