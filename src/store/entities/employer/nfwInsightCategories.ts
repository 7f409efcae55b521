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

/** Reads the article categories, without their articles. @public */
export const fetchNfwInsightCategories = api.fetch(PATH, '', {
  fixedParams: { source: 'DEFAULT' },
});
/** Adds an article category. @public */
export const addNfwInsightCategories = api.post<{ data: Partial<Category> }>(PATH);
/** Changes an article category. @public */
export const updateNfwInsightCategories = api.put<{ id: number; data: Partial<Category> }>(
  `${PATH}/:id`,
);
/** Likes an article category, or takes the like back. @public */
export const toggleLikeInsightCategories = api.post<{ id: number }>(
  `${PATH}/:id/like`,
  'toggleLikeInsightCategories',
);
/** Deletes an article category. @public */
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

/** The categories that `fetchNfwInsightCategories` has read. @public */
export const getNfwInsightCategories = categories.lists.DEFAULT;
