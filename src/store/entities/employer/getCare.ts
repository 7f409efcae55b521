import { createSelector } from '@reduxjs/toolkit';
import type { GetCareCategory, GetCareService } from '#/records/employer';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

const categorySchema = createSchema<GetCareCategory>('getCareCategories');
const categoriesApi = new ThunkApi('getCareCategories', categorySchema);

export const fetchGetCareCategories = categoriesApi.fetch<PageArgs>(
  ENDPOINTS.GET_CARE_CATEGORIES,
  '',
  { fixedParams: { source: 'GET_CARE_HOME', search: '' } },
);
export const fetchGetCareLevel2Categories = categoriesApi.fetch<PageArgs>(
  ENDPOINTS.GET_CARE_CATEGORIES,
  'fetchGetCareLevel2Categories',
  { fixedParams: { source: 'LEVEL_2_CATEGORY', limit: 4, level: 2 } },
);
export const fetchGetCareCategoryById = categoriesApi.fetchOne<
  { categoryId: number | string },
  GetCareCategory
>(`${ENDPOINTS.GET_CARE_CATEGORIES}/:categoryId`, 'getCareCategory', {
  withoutNormalize: true,
  field: ({ categoryId }) => `detail/${categoryId}`,
});

// No screen sends these yet.
export const addGetCareCategories = categoriesApi.post<{ data: Partial<GetCareCategory> }>(
  ENDPOINTS.GET_CARE_CATEGORIES,
);
export const updateGetCareCategories = categoriesApi.put<{
  id: number;
  data: Partial<GetCareCategory>;
}>(`${ENDPOINTS.GET_CARE_CATEGORIES}/:id`);
export const deleteGetCareCategories = categoriesApi.delete<{ id: number }>(
  `${ENDPOINTS.GET_CARE_CATEGORIES}/:id`,
);

/** Categories with what they hold, by the id that was asked for. */
const extraState: { details: Partial<Record<string, GetCareCategory>> } = { details: {} };

const categories = createFamily({
  key: 'getCareCategories',
  schema: categorySchema,
  sources: ['GET_CARE_HOME', 'LEVEL_2_CATEGORY'],
  storedFrom: [
    fetchGetCareCategories,
    fetchGetCareLevel2Categories,
    addGetCareCategories,
    updateGetCareCategories,
  ],
  removedBy: [deleteGetCareCategories],
  extraState,
  extraReducers(builder) {
    builder
      .addCase(fetchGetCareCategoryById.fulfilled, ({ details }, { payload, meta }) => {
        details[meta.arg.categoryId] = payload;
      })
      .addCase(addGetCareCategories.fulfilled, (state, { payload }) => {
        addIdsToSources(state, payload.normalized.result, 'GET_CARE_HOME');
      });
  },
});

export const { GET_CARE_HOME: getGetCareCategories, LEVEL_2_CATEGORY: getGetCareLevel2Categories } =
  categories.lists;

export const getCategoryDetail = (state: RootState, id: number | string | undefined) =>
  id === undefined ? undefined : categories.selectState(state).details[id];

const serviceSchema = createSchema<GetCareService>('getCareServices');

export const fetchGetCareServices = new ThunkApi('getCareService', serviceSchema).fetch<
  PageArgs & { q: string }
>(ENDPOINTS.GET_CARE_SERVICES, '', { fixedParams: { source: 'GET_CARE_SERVICES' } });

const services = createFamily({
  key: 'getCareServices',
  schema: serviceSchema,
  sources: ['GET_CARE_SERVICES'],
  storedFrom: [fetchGetCareServices],
});

export const getAllGetCareServices = services.lists.GET_CARE_SERVICES;

/** The health needs of the listed services, each once. */
export const getCareServiceScreenData = createSelector([getAllGetCareServices], ({ data }) => {
  const needs = data.flatMap(({ category = [] }) => category);
  return [...new Map(needs.map((need) => [need.id, need])).values()];
});
