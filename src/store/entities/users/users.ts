import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { isIos } from '#/platform/device';
import { deviceCountry } from '#/platform/locale';
import type { User } from '#/records/users';
import { getFullAppVersion } from '#/store/appVersion';
import { inBackground } from '#/store/background';
import { appConfig } from '#/store/config';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS, ENDPOINTS } from '#/store/endpoints';
import { report } from '#/store/report';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { upsertManyMutably } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type AppThunk, type RequestArgs, ThunkApi } from '#/store/ThunkApi';

export const userSchema = createSchema<User>('users', {
  getAccessors: ({ preferredName, fullName, name, email }) => ({
    $avatarPlaceholder: preferredName || name || email || '',
    $displayName: fullName || name || email || '',
  }),
});

const api = new ThunkApi('users', userSchema);

export const fetchCurrentUserInfo = api.post(ENDPOINTS.USER_AUTH, 'me/detail', {
  field: () => 'currentUser',
  includeApiResponseData: true,
  fixedData: {
    metaData: {
      device: isIos ? 'IOS' : 'ANDROID',
      version: getFullAppVersion(),
      locale: deviceCountry(),
    },
  },
});
export const fetchUserCommunityInfo = api.fetchOne(COMMUNITY_ENDPOINTS.USER, 'me/community', {
  includeApiResponseData: true,
});

// These three share one action type, and each returns the whole record.
export const updateCurrentUser = api.put(ENDPOINTS.CURRENT_USER);
export const changePassword = api.put(ENDPOINTS.CHANGE_PASSWORD);
export const changeCountry = api.put(ENDPOINTS.CHANGE_COUNTRY);

export const setPassword = api.post(ENDPOINTS.SET_PASSWORD);
export const deleteAccount = api.delete(ENDPOINTS.CURRENT_USER, 'users', {
  // Once the account is gone, any other request signs her out before this one may have its response.
  requestConfig: { outlivesSignOut: true },
});
export const updateIsSyncMoEFlag = api.put(ENDPOINTS.CURRENT_USER, 'updateIsSyncMoEFlag', {
  fixedData: { isSyncedMoengage: true },
});

/** Changes the daily reminder time. */
export const changeUsualTime = api.put<RequestArgs & { data: { key: 'dailyAt'; value: string } }>(
  ENDPOINTS.CHANGE_USER_ANSWER_DATA_BY_KEY,
  'changeUsualTime',
);

/**
 * Reads the user again after a failed change, of which only the response may have been lost, and
 * after an order, with which she may have given another phone number.
 */
export const checkCurrentUser: AppThunk<Promise<void>> = async (dispatch, getState) => {
  // A request without a token would sign out the next user.
  const isSignedIn = Boolean(getState().auth.token);
  if (isSignedIn) await inBackground(() => dispatch(fetchCurrentUserInfo()));
};

export const changeCommunityUserName = api.put<
  RequestArgs & { data: { communityUserName: string } }
>(COMMUNITY_ENDPOINTS.USER, 'changeCommunityUserName');
export const updateCommunityUser = api.put(COMMUNITY_ENDPOINTS.USER, 'updateCommunityUser');

type Location = { countryCode?: string };

const getInfoFromIpAddress = api.fetch<{ ipAddress: string }, Location>(
  ENDPOINTS.DETECT_IP_LOCATION,
  'getInfoFromIpAddress',
  { withoutNormalize: true },
);

/** Detects the country from the IP address; keeps the previous code on failure. */
export const fetchCountryFromUserIP = api.misc('users/detectIP', async ({ dispatch, fail }) => {
  const ipAddress = await readPublicAddress();
  if (ipAddress === undefined) return;
  if (!ipAddress) fail();
  const located = await dispatch(getInfoFromIpAddress({ ipAddress }));
  if (!requestOK(located, getInfoFromIpAddress)) fail();
});

async function readPublicAddress() {
  if (!appConfig.publicIpUrl) return '';
  try {
    const response = await fetch(appConfig.publicIpUrl);
    return (await response.text()).trim();
  } catch (error) {
    report(error);
    return undefined;
  }
}

const users = createFamily({
  key: 'users',
  schema: userSchema,
  storedFrom: [fetchCurrentUserInfo],
  extraState: { hasCommunityInfo: false, detectLocation: { countryCode: '' } },
  extraReducers(builder) {
    builder
      .addCase(updateCurrentUser.fulfilled, (state, { payload }) => {
        upsertManyMutably(state.entities, payload.normalized.entities.users);
      })
      .addCase(fetchUserCommunityInfo.fulfilled, (state) => {
        state.hasCommunityInfo = true;
      })
      .addCase(getInfoFromIpAddress.fulfilled, (state, { payload }) => {
        state.detectLocation.countryCode = payload.countryCode ?? '';
      });
  },
});

/** Whether the community profile has been fetched, so that the community may load. */
export const getHasCommunityInfo = (state: RootState) => users.selectState(state).hasCommunityInfo;

/** The country of her IP address; empty while unknown. */
const getDetectedCountry = (state: RootState) =>
  users.selectState(state).detectLocation.countryCode;

/** Whether any of the user's countries is Singapore, where the care team is. */
export const getIsSingaporeUser = (state: RootState) => {
  const { billingCountry, shippingCountry, country } = state.auth.currentUser;
  return [billingCountry, shippingCountry, country, getDetectedCountry(state)].includes(
    SINGAPORE_COUNTRY_CODE,
  );
};
