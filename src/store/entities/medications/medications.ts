import type { Medication } from '#/records/medications';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<Medication>('medications');

export const fetchMedications = new ThunkApi('medication', schema).fetch<{
  q: string;
  source: 'SEARCH';
}>(ENDPOINTS.MEDICATIONS);

export const { SEARCH: getSearchMedications } = createFamily({
  key: 'medications',
  schema,
  sources: ['SEARCH'],
  storedFrom: [fetchMedications],
}).lists;
