import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { BLOOD_OPTIONS, PHOTO_ID_TYPE } from '#/constants/formOptions';
import { splitName, toUser, updateAccount, updateProfile } from '../accounts/accounts';
import { clearable, newPasswordForm, profileFields } from '../accounts/schemas';
import { hashPassword } from '../accounts/secrets';
import { endOtherSessions } from '../accounts/sessions';
import { devices } from '../accounts/tables';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { optional, text } from '../http/schemas';
import { deleteIfUnused } from '../uploads/unusedUploads';
import { requireOwnUpload } from '../uploads/uploads';

const measure = (min: number, max: number, message: string) =>
  z.number(message).min(min, message).max(max, message).nullish();

const profileChanges = profileFields.extend({
  /** An employee's onboarding asks for the name in one field. */
  fullName: optional(text(200).min(1, 'Please enter your full name')),
  height: measure(50, 250, 'Please enter a height between 50 and 250 cm'),
  weight: measure(20, 400, 'Please enter a weight between 20 and 400 kg'),
  bloodType: clearable(z.literal(BLOOD_OPTIONS.map(({ value }) => value))),
  drugAllergies: clearable(text(1_000)),
  photoIDType: clearable(z.enum(PHOTO_ID_TYPE)),
  photoIDNumber: clearable(text(50)),
  photoIDImage: clearable(text(100)),
  isConsentAccepted: optional(z.boolean()),
  isSyncedMoengage: optional(z.boolean()),
  isCompletedUpdate: optional(z.boolean()),
  updatingCountry: optional(z.boolean()),
});

const device = z.object({
  deviceToken: text(4_096).min(1, 'The device token is missing'),
  deviceType: z.literal([1, 2]),
});

export function userRoutes(api: Api) {
  api.put('/user/me', { body: profileChanges }, async (call) => {
    const {
      isConsentAccepted,
      isSyncedMoengage,
      isCompletedUpdate,
      updatingCountry,
      fullName,
      ...fields
    } = call.body;
    const oldPhoto = call.account.profile.photoIDImage;
    if (fields.photoIDImage) {
      const photo = await requireOwnUpload(call.db, call.account.id, fields.photoIDImage);
      fields.photoIDImage = photo.name;
    }
    await updateProfile(call.db, call.account, {
      ...fields,
      ...(fullName && splitName(fullName, call.account.profile)),
      ...(isConsentAccepted && { isConsentAccepted }),
      ...(isSyncedMoengage && { isSyncedMoengage }),
      ...(isCompletedUpdate && { needUpdateProfile: false }),
      ...(updatingCountry && fields.country && { forcedCountryUpdateFlag: false }),
    });
    if (oldPhoto && oldPhoto !== call.account.profile.photoIDImage) {
      await deleteIfUnused(call, call.account.id, [oldPhoto]);
    }
    // The country check stays open for its confirmation, until the app fetches the user again.
    return { ...(await toUser(call)), forcedCountryUpdateFlag: undefined };
  });

  // Doesn't ask for the old password, so it may only replace a temporary one.
  api.post(
    '/user/password',
    { body: newPasswordForm, prepare: ({ body }) => hashPassword(body.password) },
    async (call) => {
      const { db, account, prepared: passwordHash, isCorrection } = call;
      if (!account.profile.needChangeNewPassword && !isCorrection) {
        throw invalid('Your password is already set. You can change it in the settings');
      }
      const profile = { ...account.profile, needChangeNewPassword: false };
      await updateAccount(db, account, { passwordHash, profile });
      await endOtherSessions(db, call.session);
      return toUser(call);
    },
  );

  api.put('/user/device-tokens', { body: device }, async ({ db, account, body, zone }) => {
    const row = { ...body, zone, accountId: account.id };
    await db
      .insert(devices)
      .values(row)
      .onConflictDoUpdate({ target: devices.deviceToken, set: row });
    // She is where she last opened the app, not where another device was left.
    await db.update(devices).set({ zone }).where(eq(devices.accountId, account.id));
    return { id: body.deviceToken };
  });

  // A private IP address has no location, so the account's country is used.
  api.get('/ip-locations', ({ account }) => ({ countryCode: account.profile.country }));
}
