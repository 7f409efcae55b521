import type { MethodItem, VisibilityChange } from '#/records/methodItems';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { upsertManyMutably } from '#/store/sources';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

const NO_ITEMS: MethodItem[] = [];

function createMethodItems(key: string, listPath: string, visibilityPath: string) {
  const schema = createSchema<MethodItem>(key);
  const api = new ThunkApi(key, schema);
  const fetchItems = api.fetch<{ contMethodKey: string }>(listPath, 'byContMethod', {
    fixedParams: { source: 'LOGGING_ICONS' },
  });
  const updateVisibility = api.put<{ data: { data: VisibilityChange[] } }>(
    visibilityPath,
    'visibility',
  );
  const extraState: { loadedMethodKey?: string } = {};

  const { lists, selectState } = createFamily({
    key,
    schema,
    sources: ['LOGGING_ICONS'],
    storedFrom: [fetchItems, updateVisibility],
    merge: upsertManyMutably,
    extraState,
    extraReducers(builder) {
      builder.addCase(fetchItems.fulfilled, (state, { payload, meta }) => {
        if (payload.source) state.loadedMethodKey = meta.arg.contMethodKey;
      });
    },
  });

  /** Empty while the stored list belongs to another method. */
  const getItems = (state: RootState, methodKey: string | undefined) =>
    selectState(state).loadedMethodKey === methodKey ? lists.LOGGING_ICONS(state).data : NO_ITEMS;

  return { fetchItems, updateVisibility, getItems };
}

export const contMethodSymptoms = createMethodItems(
  'contraceptiveMethodSymptoms',
  ENDPOINTS.CONT_METHOD_SYMPTOMS_BY_KEY,
  ENDPOINTS.CONT_METHOD_SYMPTOMS_VISIBILITY,
);
export const contMethodBenefits = createMethodItems(
  'contraceptiveMethodBenefits',
  ENDPOINTS.CONT_METHOD_BENEFITS_BY_KEY,
  ENDPOINTS.CONT_METHOD_BENEFITS_VISIBILITY,
);
