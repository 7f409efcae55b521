import type { Api } from '../http/api';

/** The countries that have the doctor chat. */
const COUNTRIES = [{ code: 'SG' }, { code: 'PH' }];

/** Message credits can't be bought yet. */
const EMPTY_BALANCE = { messageBalance: 0, expiredAt: null, expirationMessage: '' };

export function doctorChatRoutes(api: Api) {
  api.get('/countries', () => COUNTRIES);
  api.get('/messages-balances', () => EMPTY_BALANCE);
}
