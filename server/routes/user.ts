/*
 * Changes what an account says about itself: profile, password, devices and notices. The handlers
 * write straight into the account and data objects that the call brings, and no separate save step
 * follows.
 */
import { checkNewPassword, hashPassword, toUser } from '../accounts';
import { refuse } from '../answers';
import type { Api } from '../api';
import { profileOf, textOf } from '../input';

export function user(api: Api) {
  api.put('/user/me', ({ account, body }) => {
    // Only an exact true adds a flag to the assignment; false, a missing value or the text "true"
    // spreads to nothing.
    Object.assign(account.profile, profileOf(body), {
      ...(body.isConsentAccepted === true && { isConsentAccepted: true }),
      ...(body.isSyncedMoengage === true && { isSyncedMoengage: true }),
      ...(body.isCompletedUpdate === true && { needUpdateProfile: false }),
    });
    return toUser(account);
  });

  api.post('/user/password', async ({ account, body }) => {
    // Runs before the hash and the assignment, so a refusal thrown here leaves the old password in
    // force.
    checkNewPassword(textOf(body, 'password'), textOf(body, 'confirmPassword'));
    account.password = await hashPassword(textOf(body, 'password'));
    account.profile.needChangeNewPassword = false;
    return toUser(account);
  });

  api.put('/user/device-tokens', ({ data, account, body }) => {
    const deviceToken = textOf(body, 'deviceToken');
    if (!deviceToken) throw refuse('The device token is missing');
    const device = { deviceToken, deviceType: Number(body.deviceType), accountId: account.id };
    // Entries with this token go whoever owned them: a token belongs to one account at a time, and
    // posting it twice leaves one entry.
    data.devices = data.devices.filter((known) => known.deviceToken !== deviceToken);
    data.devices.push(device);
    return { id: deviceToken };
  });

  api.post('/user/aware-notifs', ({ account }) => {
    account.profile.didAwareNotification = true;
    return { unread: 0 };
  });

  // Nobody joins telehealth yet: an empty record says so.
  api.get('/user/telehealth-intros', () => ({}));

  // A private network has no place of its own: who asks from one is where her account says.
  api.get('/ip-locations', ({ account }) => ({ countryCode: account.profile.country }));
}
