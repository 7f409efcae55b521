import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { deviceTimeZone } from '#/platform/locale';
import { network } from '#/platform/network';
import { sleep } from '#/utils/sleep';
import { getFullAppVersion } from './appVersion';
import { appConfig, isProduction } from './config';

const MAX_CHECKS = 4;
const WAIT_BETWEEN_CHECKS = 1_000;
const MAX_LOGGED_RESPONSES = 20;

export const httpClient = axios.create({ timeout: appConfig.api.timeout });

export function setTokenRequestHeader(token: string) {
  Object.assign(httpClient.defaults.headers.common, {
    authorization: `Bearer ${token}`,
    'timezone-id': deviceTimeZone(),
    'app-version': getFullAppVersion(),
  });
}

export function removeTokenRequestHeader() {
  httpClient.defaults.headers.common.authorization = '';
}

/** Holds a request until the internet is reachable; one that waits in vain fails as cancelled, unsent. */
async function waitForNetwork(request: InternalAxiosRequestConfig) {
  for (let check = 1; check <= MAX_CHECKS; check += 1) {
    if (check > 1) await sleep(WAIT_BETWEEN_CHECKS);
    const { isInternetReachable } = await network.fetchState();
    if (isInternetReachable) return request;
  }
  throw new AxiosError('', AxiosError.ERR_CANCELED, request);
}

const startedAt = new WeakMap<InternalAxiosRequestConfig, number>();
let loggedResponses = 0;

function logResponse(request: InternalAxiosRequestConfig | undefined) {
  if (isProduction || loggedResponses >= MAX_LOGGED_RESPONSES) return;
  loggedResponses += 1;
  const start = request && startedAt.get(request);
  const time = start === undefined ? 0 : Date.now() - start;
  console.log(`[${request?.method?.toUpperCase()}] - `, request?.url, `[${time}ms]`);
}

httpClient.interceptors.request.use(async (request) => {
  startedAt.set(request, Date.now());
  return waitForNetwork(request);
});

httpClient.interceptors.response.use(
  (response: AxiosResponse) => {
    logResponse(response.config);
    return response;
  },
  (error: AxiosError) => {
    logResponse(error.config);
    if (error.code === AxiosError.ERR_CANCELED) error.message = '';
    throw error;
  },
);
