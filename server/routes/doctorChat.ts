import type { Api } from '../api';

/** Where doctors can be written to. */
const COUNTRIES = [{ code: 'SG' }, { code: 'PH' }];

/** Nobody can buy any here. */
const NO_MESSAGES = { messageBalance: 0, expiredAt: null, expirationMessage: '' };

export function doctorChat(api: Api) {
  api.get('/countries', () => COUNTRIES);
  api.get('/messages-balances', () => NO_MESSAGES);
}
