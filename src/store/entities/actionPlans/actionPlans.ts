import { createSlice } from '@reduxjs/toolkit';
import type { ActionPlan, ShopNowItem } from '#/records/actionPlans';
import type { OfView } from '#/records/journeys';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { listOf } from '#/store/sources';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

const api = new ThunkApi('actionPlan');
const RAW = { withoutNormalize: true } as const;

export const fetchActionPlans = api.fetch<OfView, ActionPlan[]>(ENDPOINTS.ACTION_PLANS, '', RAW);
export const saveActionPlans = api.post<{ data: { params: { type?: string } } }, unknown>(
  ENDPOINTS.USER_ACTION_PLANS,
  'saveActionPlans',
  RAW,
);
export const fetchProductsShopNow = api.fetch<{ countryCode: string }, ShopNowItem[]>(
  ENDPOINTS.SHOP_NOW,
  'fetchProductsShopNow',
  RAW,
);

type ActionPlansState = { carouselData: ActionPlan[]; shopNowCarouselData: ShopNowItem[] };

const initialState: ActionPlansState = { carouselData: [], shopNowCarouselData: [] };

const slice = createSlice({
  name: 'actionPlans',
  initialState,
  reducers: {},
  extraReducers(builder) {
    builder
      .addCase(fetchActionPlans.fulfilled, (state, { payload }) => {
        state.carouselData = listOf(payload);
      })
      .addCase(fetchProductsShopNow.fulfilled, (state, { payload }) => {
        state.shopNowCarouselData = listOf(payload);
      });
  },
});

const selectActionPlans = registerSlice(slice);

export const getActionPlans = (state: RootState) => selectActionPlans(state).carouselData;
export const getShopNowItems = (state: RootState) => selectActionPlans(state).shopNowCarouselData;
