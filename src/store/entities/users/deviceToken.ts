import { isIos } from '#/platform/device';
import { deviceTimeZone } from '#/platform/locale';
import { setMarketingPushToken } from '#/platform/marketing';
import { push } from '#/platform/push';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import { ENDPOINTS } from '#/store/endpoints';
import { report } from '#/store/report';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { type AppDispatch, ThunkApi } from '#/store/ThunkApi';
import { logoutApi } from './authRequests';

type Device = { id?: number; deviceToken: string; deviceType: 1 | 2 };

const saveDeviceToken = new ThunkApi(
  'userNotification',
  createSchema<Device>('userNotifications'),
).put<{ data: Device }>(ENDPOINTS.USER_DEVICE_TOKEN, 'userDeviceToken');

async function getToken(during: 'login' | 'logout') {
  try {
    return (await push.isAllowed()) ? await push.getDeviceToken() : undefined;
  } catch (error) {
    report(error, `Get device token when ${during} failed`);
    return undefined;
  }
}

/** The time zone in which this device is registered, which her reminders follow. */
let registeredIn: string | undefined;

/** Registers this device for pushes, if they are allowed. Sign-in doesn't wait for the response. */
export async function updateDeviceToken(dispatch: AppDispatch) {
  registeredIn = undefined;
  const deviceToken = await getToken('login');
  if (!deviceToken) return;
  // On iOS the marketing SDK reads the token itself.
  if (!isIos) setMarketingPushToken(deviceToken);
  registeredIn = deviceTimeZone();
  const data = { deviceToken, deviceType: push.deviceType };
  inBackground(() => dispatch(saveDeviceToken({ data }))).then((saved) => {
    if (!requestOK(saved, saveDeviceToken)) registeredIn = undefined;
  });
}

/** Registers the device again if she has travelled, or if it failed. */
export async function checkDeviceToken(dispatch: AppDispatch) {
  if (registeredIn !== deviceTimeZone()) await updateDeviceToken(dispatch);
}

/** Ends the sign-in on the server, which also stops this device's pushes if it has a token. */
export async function removeDeviceToken(dispatch: AppDispatch) {
  let deviceToken: string | undefined;
  await attempt('reading the device token', async () => {
    deviceToken = await getToken('logout');
  });
  await attempt('ending the sign-in', () => dispatch(logoutApi({ data: { deviceToken } })));
}
