import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { deleteAccount, toUser, updateAccount, updateProfile } from '../accounts/accounts';
import { limitAttempts } from '../accounts/limitAttempts';
import { countryCode, newPassword, password } from '../accounts/schemas';
import { hashPassword, verifyPassword } from '../accounts/secrets';
import { endOtherSessions } from '../accounts/sessions';
import { devices, mailLinks } from '../accounts/tables';
import type { Api } from '../http/api';
import { invalid, notFound } from '../http/errors';
import { idParams } from '../http/schemas';

const passwordChange = z
  .object({
    currentPassword: password,
    newPassword: password.min(8, 'Use at least 8 characters').pipe(newPassword),
    confirmPassword: password,
  })
  .refine((form) => form.confirmPassword === form.newPassword, {
    error: 'The two passwords are not the same',
    path: ['confirmPassword'],
  });

const wrongPassword = () => invalid('Your current password is not right', 'incorrect_password');

export function accountRoutes(api: Api) {
  api.put('/user/countries', { body: z.object({ country: countryCode }) }, async (call) => {
    await updateProfile(call.db, call.account, { country: call.body.country });
    return toUser(call);
  });

  api.put(
    '/user/change-password',
    {
      body: passwordChange,
      async prepare({ account: { passwordHash: oldHash }, body, request }) {
        limitAttempts(request);
        if (!(await verifyPassword(body.currentPassword, oldHash))) throw wrongPassword();
        return { oldHash, newHash: await hashPassword(body.newPassword) };
      },
    },
    async (call) => {
      const { db, account, session, prepared } = call;
      if (account.passwordHash !== prepared.oldHash) throw wrongPassword();
      await updateAccount(db, account, { passwordHash: prepared.newHash });
      // Whoever knew the old password loses the sign-in, the pushes and any reset link.
      await endOtherSessions(db, session);
      await db.delete(devices).where(eq(devices.accountId, account.id));
      await db.delete(mailLinks).where(eq(mailLinks.accountId, account.id));
      return toUser(call);
    },
  );

  api.delete('/user/me', { query: idParams }, async (call) => {
    if (call.query.id !== call.account.id) throw notFound('This account');
    await deleteAccount(call, call.account);
  });
}
