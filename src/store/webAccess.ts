import { localServer } from '#/platform/localServer';
import { appConfig, isProduction } from './config';
import { type QueryRecord, serializeQueryString } from './queryString';

/** Everything up to the path, so that "shop.example@other.example" matches no configured host. */
const ORIGIN = /^https?:\/\/([^/?#]+)/i;

const hostOf = (url: string | undefined) => url?.match(ORIGIN)?.[1]?.toLowerCase();

export const isLocal = (url: string) =>
  localServer !== undefined && url.startsWith(`${localServer}/`);

function isOwnHost(url: string) {
  const host = hostOf(url);
  return (
    host !== undefined &&
    host !== hostOf(localServer) &&
    [appConfig.appWebUrl, appConfig.shopWebUrl].map(hostOf).includes(host)
  );
}

function appendQuery(url: string, query: QueryRecord) {
  const [address = '', ...fragment] = url.split('#');
  const prefix = address.includes('?') ? '&' : '?';
  return [address + serializeQueryString(query, { prefix }), ...fragment].join('#');
}

/**
 * The address of a web page that knows the user by her web token. Addresses come from the server's
 * records, so only the configured hosts (over https) and the local server get the token.
 */
export function withWebToken(url: string, wpToken: string | undefined, more?: QueryRecord) {
  const query = { isWebview: true, ...more };
  if (isLocal(url)) return appendQuery(url, { jwt: wpToken, ...query });
  if (!isOwnHost(url)) return appendQuery(url, query);
  return appendQuery(url.replace(ORIGIN, 'https://$1'), { jwt: wpToken, ...query });
}

/** Outside production the configured hosts ask for a user name and a password. */
export function withStagingCredentials(url: string) {
  const { username, password } = appConfig.stagingWeb;
  if (isProduction || !username || !isOwnHost(url)) return url;
  const credentials = `${encodeURIComponent(username)}:${encodeURIComponent(password)}`;
  return url.replace(ORIGIN, (_, host) => `https://${credentials}@${host}`);
}
