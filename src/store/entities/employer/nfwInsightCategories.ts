import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources, upsertManyMutably } from '#/store/sources';
import { ThunkApi } from '#/store/ThunkApi';
import type { NfwInsightSection } from './types';

type Category = Omit<NfwInsightSection, 'items'>;

const PATH = ENDPOINTS.NFW_INSIGHT_CATEGORIES;

const schema = createSchema<Category>('nfwInsightCategories');
const api = new ThunkApi('nfwInsightCategories', schema);

/** @public */
export const fetchNfwInsightCategories = api.fetch(PATH, '', {
  fixedParams: { source: 'DEFAULT' },
});
/** @public */
export const addNfwInsightCategories = api.post<{ data: Partial<Category> }>(PATH);
/** @public */
export const updateNfwInsightCategories = api.put<{ id: number; data: Partial<Category> }>(
  `${PATH}/:id`,
);
/** @public */
export const toggleLikeInsightCategories = api.post<{ id: number }>(
  `${PATH}/:id/like`,
  'toggleLikeInsightCategories',
);
/** @public */
export const deleteNfwInsightCategories = api.delete<{ id: number }>(`${PATH}/:id`);

const categories = createFamily({
  key: 'nfwInsightCategories',
  schema,
  sources: ['DEFAULT'],
  storedFrom: [
    fetchNfwInsightCategories,
    addNfwInsightCategories,
    updateNfwInsightCategories,
    toggleLikeInsightCategories,
  ],
  removedBy: [deleteNfwInsightCategories],
  merge: upsertManyMutably,
  extraReducers(builder) {
    builder.addCase(addNfwInsightCategories.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'DEFAULT');
    });
  },
});

/** @public */
export const getNfwInsightCategories = categories.lists.DEFAULT;
