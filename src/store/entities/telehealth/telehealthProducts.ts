import { createSlice, isPending } from '@reduxjs/toolkit';
import type { TelehealthCategoryList, TelehealthProductList } from '#/records/telehealth';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';

type TelehealthProductsState = {
  /** The country that both lists are of. */
  countryCode?: string;
  products: TelehealthProductList;
  categoryData: TelehealthCategoryList;
};

type Country = { countryCode: string };

const api = new ThunkApi('telehealthProduct');
const RAW = { withoutNormalize: true } as const;

export const fetchTelehealthProducts = api.fetch<Country, TelehealthProductList>(
  `${ENDPOINTS.TELEHEALTH_PRODUCTS}/:countryCode`,
  '',
  RAW,
);
export const fetchTelehealthProductCategories = api.fetch<Country, TelehealthCategoryList>(
  ENDPOINTS.TELEHEALTH_PRODUCT_CATEGORIES,
  'fetchCategories',
  RAW,
);

/** Requests the products and the categories of a country at the same time. */
export const fetchTelehealthCatalogue =
  (countryCode: string): AppThunk =>
  (dispatch) => {
    dispatch(fetchTelehealthProducts({ countryCode }));
    dispatch(fetchTelehealthProductCategories({ countryCode }));
  };

const initialState: TelehealthProductsState = { products: {}, categoryData: {} };

const slice = createSlice({
  name: 'telehealthProducts',
  initialState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(fetchTelehealthProducts.fulfilled, (state, { payload }) => {
      state.products = payload;
    });
    builder.addCase(fetchTelehealthProductCategories.fulfilled, (state, { payload }) => {
      state.categoryData = payload;
    });
    builder.addMatcher(
      isPending(fetchTelehealthProducts, fetchTelehealthProductCategories),
      (state, { meta: { arg } }) =>
        arg.countryCode === state.countryCode
          ? state
          : { ...initialState, countryCode: arg.countryCode },
    );
  },
});

const selectSlice = registerSlice(slice);

/** After a change of country, the old country's catalogue counts as none. */
export function selectTelehealthProducts(state: RootState) {
  const stored = selectSlice(state);
  return stored.countryCode === (state.auth.currentUser.country ?? '') ? stored : initialState;
}

export const fetchTelehealthCatalogueIfMissing =
  (countryCode: string): AppThunk =>
  (dispatch, getState) => {
    const { products, categoryData } = selectTelehealthProducts(getState());
    const isStored = products.telehealthProducts && categoryData.telehealthCategories;
    const isLoading = getState().ui.requests[fetchTelehealthProductCategories.typePrefix]?.loading;
    if (!isStored && !isLoading) dispatch(fetchTelehealthCatalogue(countryCode));
  };

/** Undefined until they have been fetched. */
export const getTelehealthProducts = (state: RootState) =>
  selectTelehealthProducts(state).products.telehealthProducts;
