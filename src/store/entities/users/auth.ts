import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { Roles } from '#/constants/accounts';
import type { ActivityIcon, MethodRecord, User } from '#/records/users';
import type { FulfilledPayload } from '#/store/sources';
import type { AuthState, RootState } from '#/store/state';
import { updateDidAwareCommunityNotification, updateDidAwareNotification } from './authRequests';
import {
  changeCommunityUserName,
  changeUsualTime,
  fetchCurrentUserInfo,
  fetchUserCommunityInfo,
  updateCurrentUser,
} from './users';

export const NOBODY: User = {
  id: '',
  email: '',
  roles: [],
  isActive: false,
  isConsentAccepted: false,
  needChangeNewPassword: false,
  needUpdateProfile: false,
  showOnboarding: false,
  showPeriodOnboarding: false,
  hasBCQuestionnaire: false,
  turtorials: {},
  isSyncedMoengage: false,
  $avatarPlaceholder: '',
  $displayName: '',
};

const initialState: AuthState = {
  currentUser: NOBODY,
  isPeriodIntroductionOver: false,
  emailVerificationShown: false,
  emailVerificationTitle: '',
  userEmailVerification: '',
};

/** The user record in a response. */
export const recordOf = ({ normalized }: FulfilledPayload<User>) =>
  Object.values(normalized.entities.users ?? {})[0];

/** Merges fields into the current user; a record with another id replaces it. */
function receive(state: AuthState, user: Partial<User> = {}) {
  const isSame = user.id === undefined || user.id === state.currentUser.id;
  state.currentUser = { ...(isSame ? state.currentUser : NOBODY), ...user };
  // Another server may leave out what she has none of.
  state.currentUser.roles ??= [];
  state.currentUser.turtorials ??= {};
  // Stays closed for this run, even if the server still reports it as due.
  if (state.isPeriodIntroductionOver) state.currentUser.showPeriodOnboarding = false;
}

const slice = createSlice({
  name: 'auths',
  initialState,
  reducers: {
    setCurrentUser(
      state,
      { payload }: PayloadAction<{ user?: Partial<User>; token?: string; wpToken?: string }>,
    ) {
      receive(state, payload.user);
      if (payload.wpToken) state.wpToken = payload.wpToken;
      state.token = payload.token;
    },
    showVerificationModal(
      state,
      { payload }: PayloadAction<{ value: boolean; userEmail?: string; modalTitle?: string }>,
    ) {
      state.emailVerificationShown = payload.value;
      state.userEmailVerification = payload.userEmail ?? '';
      if (payload.modalTitle) state.emailVerificationTitle = payload.modalTitle;
    },
    setDidAwareNotification({ currentUser }, { payload }: PayloadAction<boolean>) {
      if ('didAwareNotification' in currentUser) currentUser.didAwareNotification = payload;
    },
    setDidAwareCommunityNotification({ currentUser }, { payload }: PayloadAction<boolean>) {
      if ('didAwareCommunityNotification' in currentUser) {
        currentUser.didAwareCommunityNotification = payload;
      }
    },
    setUnread(state, { payload }: PayloadAction<number>) {
      state.unread = payload;
    },
    setNeedUpdateProfile(state, { payload }: PayloadAction<boolean>) {
      state.currentUser.needUpdateProfile = payload;
    },
    endBCQuestionnaire({ currentUser }) {
      currentUser.hasBCQuestionnaire = false;
    },
    endPeriodIntroduction(state) {
      state.isPeriodIntroductionOver = true;
      receive(state);
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchCurrentUserInfo.fulfilled, (state, { payload }) => {
        const user = recordOf(payload);
        if (!user) return;
        receive(state, user);
        state.unread = user.notifications?.unread ?? 0;
      })
      .addCase(updateCurrentUser.fulfilled, (state, { payload }) => {
        receive(state, recordOf(payload));
      })
      .addCase(changeUsualTime.fulfilled, ({ currentUser }, { meta }) => {
        const { data, ...answer } = currentUser.userAnswer ?? {};
        const dailyAt = meta.arg.data.value;
        currentUser.userAnswer = { ...answer, data: { ...data, dailyAt } };
      })
      .addCase(fetchUserCommunityInfo.fulfilled, ({ currentUser }, { payload }) => {
        const profile = recordOf(payload);
        currentUser.communityUserName = profile?.communityUserName;
        currentUser.didAwareCommunityNotification = profile?.didAwareCommunityNotification;
      })
      .addCase(changeCommunityUserName.fulfilled, ({ currentUser }, { meta }) => {
        currentUser.communityUserName = meta.arg.data.communityUserName;
      })
      .addCase(updateDidAwareNotification.fulfilled, (state, { payload }) => {
        const { currentUser } = state;
        if ('didAwareNotification' in currentUser) currentUser.didAwareNotification = true;
        state.unread = payload.unread ?? state.unread;
      })
      .addCase(updateDidAwareCommunityNotification.fulfilled, (state, { payload }) => {
        const { currentUser } = state;
        if ('didAwareCommunityNotification' in currentUser) {
          currentUser.didAwareCommunityNotification = true;
        }
        state.unread = payload.unread ?? state.unread;
      });
  },
});

export const {
  setCurrentUser,
  showVerificationModal,
  setDidAwareNotification,
  setDidAwareCommunityNotification,
  setUnread,
  setNeedUpdateProfile,
  endBCQuestionnaire,
  endPeriodIntroduction,
} = slice.actions;
export const authReducer = slice.reducer;

export const getCurrentUser = (state: RootState) => state.auth.currentUser;

export const getIsEmployee = ({ auth }: RootState) =>
  auth.currentUser.roles.includes(Roles.EMPLOYEE);

/** The key of the user's contraceptive method, if any. */
export const getMethodKey = ({ auth }: RootState) =>
  auth.currentUser.userAnswer?.contraceptiveMethod?.value;

/** Whether the user tracks periods as well as a method. */
export const getTracksBoth = ({ auth }: RootState) =>
  auth.currentUser.userAnswer?.data?.hasPeriodTracker === true;

type IconMap = 'activities' | 'logPeriod' | 'logWeight' | 'logSleep' | 'logWater';

/** The method's log buttons from the given maps, in the server's order. */
const createIconSelector = (...maps: IconMap[]) =>
  createSelector([getCurrentUser], ({ userAnswer }): ActivityIcon[] => {
    const method: Partial<MethodRecord> = userAnswer?.contraceptiveMethod ?? {};
    return maps.flatMap((map) => Object.values(method[map] ?? {}));
  });

export const getLogActivityIcons = createIconSelector('activities');
export const getPeriodLogActivityIcons = createIconSelector('logPeriod');
export const getHealthLogActivityIcons = createIconSelector('logWeight', 'logSleep', 'logWater');
