import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema, type RecordId } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<{ id: RecordId }>('tips');

/** Tips for Today; no screen shows them. @public */
export const fetchTips = new ThunkApi('tip', schema).fetch<{ source: 'TODAY_PAGE' }>(
  ENDPOINTS.TIPS,
);

const tips = createFamily({
  key: 'tips',
  schema,
  sources: ['TODAY_PAGE'],
  storedFrom: [fetchTips],
});

/** The tips that `fetchTips` has read. @public */
export const getTips = tips.lists.TODAY_PAGE;
