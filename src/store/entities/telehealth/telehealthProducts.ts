import { createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';
import type { TelehealthCategoryList, TelehealthProductList } from './types';

type TelehealthProductsState = {
  products: TelehealthProductList;
  categoryData: TelehealthCategoryList;
};

type Country = { countryCode: string };

const api = new ThunkApi('telehealthProduct');
const RAW = { withoutNormalize: true } as const;

export const fetchTelehealthProducts = api.fetch<Country, TelehealthProductList>(
  ENDPOINTS.TELEHEALTH_PRODUCTS,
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
  },
});

export const selectTelehealthProducts = registerSlice(slice);

/** Undefined until they have been fetched. */
export const getTelehealthProducts = (state: RootState) =>
  selectTelehealthProducts(state).products.telehealthProducts;
