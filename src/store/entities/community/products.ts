import type { CommunityProduct } from '#/records/community';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

const { COMMUNITY_PRODUCT_TAGS } = COMMUNITY_ENDPOINTS;

const schema = createSchema<CommunityProduct>('communityProducts', { idAttribute: 'productKey' });
const api = new ThunkApi('communityProduct', schema);

/** The products that can be mentioned in one country. */
export const fetchCommunityProducts = api.fetch<{ countryCode?: string }>(
  COMMUNITY_PRODUCT_TAGS,
  'communityProductTags',
  { fixedParams: { source: 'PRODUCT' } },
);
/** The products of all countries, for the cards in texts. */
export const fetchCommunityProductsForListComment = api.fetch(
  COMMUNITY_PRODUCT_TAGS,
  'communityProductTagsForListComment',
  { fixedParams: { source: 'LIST_PRODUCT_COMMENT' } },
);

const products = createFamily({
  key: 'communityProducts',
  schema,
  sources: ['PRODUCT', 'LIST_PRODUCT_COMMENT'],
  storedFrom: [fetchCommunityProducts, fetchCommunityProductsForListComment],
});

export const selectCommunityProductById = products.selectById;
export const { PRODUCT: getCommunityProducts } = products.lists;
