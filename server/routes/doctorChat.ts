import type { Api } from '../api';

/** Where doctors can be written to. */
const COUNTRIES = [{ code: 'SG' }, { code: 'PH' }];

export function doctorChat(api: Api) {
  api.get('/countries', () => COUNTRIES);
}
