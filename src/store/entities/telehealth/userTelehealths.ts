import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import type { JoinAnswers, TelehealthProduct, UserTelehealth } from '#/records/telehealth';
import type { ResetRoute } from '#/routing/navigate';
import { inBackground } from '#/store/background';
import { ENDPOINTS } from '#/store/endpoints';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { registerSlice } from '#/store/registerSlice';
import { requestOK } from '#/store/results';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';

/** A product as she orders it: for the first time, or as a refill. */
export type SelectedProduct = TelehealthProduct & { isRefill?: boolean };

type UserTelehealthsState = {
  data: UserTelehealth;
  /** Until then an empty record doesn't mean that she has not joined. */
  isLoaded: boolean;
  /** The joining answers so far, also of earlier attempts. */
  postData: JoinAnswers;
  /** What joining, booking and the shop continue with. */
  selectedProduct: SelectedProduct | null;
  selectedCategory: string | null;
  /** A page that a link or a card opened before she had joined, until she selects something else. */
  linkedPage: ResetRoute | null;
};

type Join = { data: Omit<UserTelehealth, 'id'> };

const api = new ThunkApi('userTelehealth');
const RAW = { withoutNormalize: true } as const;

export const fetchUserTelehealths = api.fetchOne<object, UserTelehealth>(
  ENDPOINTS.USER_TELEHEALTHS,
  '',
  RAW,
);
export const addUserTelehealth = api.post<Join, UserTelehealth>(
  ENDPOINTS.USER_TELEHEALTHS,
  '',
  RAW,
);

/** Joins, then refetches the user whatever the outcome. */
export const addUserTeleheatlthMisc = api.misc<Join, UserTelehealth>(
  'addUserTeleheatlthMisc',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(addUserTelehealth(args));
    await inBackground(() => dispatch(fetchCurrentUserInfo()));
    return requestOK(result, addUserTelehealth) ? result.payload : fail();
  },
);

const initialState: UserTelehealthsState = {
  data: {},
  isLoaded: false,
  postData: {},
  selectedProduct: null,
  selectedCategory: null,
  linkedPage: null,
};

const slice = createSlice({
  name: 'userTelehealths',
  initialState,
  reducers: {
    setTeleHealthData(
      { postData },
      { payload }: PayloadAction<{ key: keyof JoinAnswers; value: string }>,
    ) {
      postData[payload.key] = payload.value;
    },
    setSelectedProduct(state, { payload }: PayloadAction<{ value?: SelectedProduct | null }>) {
      state.selectedProduct = payload.value ?? null;
      state.linkedPage = null;
    },
    setSelectedCategory(state, { payload }: PayloadAction<{ value?: string | null }>) {
      state.selectedCategory = payload.value || null;
      state.linkedPage = null;
    },
    setLinkedPage(state, { payload }: PayloadAction<ResetRoute>) {
      state.linkedPage = payload;
    },
  },
  extraReducers(builder) {
    builder.addMatcher(
      isAnyOf(fetchUserTelehealths.fulfilled, addUserTelehealth.fulfilled),
      (state, { payload }) => {
        state.data = payload;
        state.isLoaded = true;
      },
    );
  },
});

export const { setTeleHealthData, setSelectedProduct, setSelectedCategory, setLinkedPage } =
  slice.actions;
export const selectUserTelehealths = registerSlice(slice);

export const getSelectedProduct = (state: RootState) =>
  selectUserTelehealths(state).selectedProduct;

export function getHasJoinedTelehealth(state: RootState) {
  const { id, isChecked } = selectUserTelehealths(state).data;
  return Boolean(id && isChecked);
}
