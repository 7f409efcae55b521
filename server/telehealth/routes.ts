import { eq } from 'drizzle-orm';
import { z } from 'zod';
import type { TelehealthCategoryList, TelehealthProductList } from '#/records/telehealth';
import { splitName, updateProfile } from '../accounts/accounts';
import { birthDate } from '../accounts/schemas';
import type { Account } from '../accounts/tables';
import type { Api } from '../http/api';
import { day, optional, text } from '../http/schemas';
import { categoriesOf, productsOf } from './catalogue';
import { telehealthMembers } from './tables';

/** Some pages send only a part. A picker in which nothing is chosen sends "Open Selection". */
const joinBody = z.object({
  countryCode: optional(z.string().regex(/^([A-Z]{2}|Open Selection)$/)),
  provinceCode: optional(text(20)),
  fullName: optional(text(200)),
  dayOfBirth: optional(birthDate.pipe(day())),
  email: optional(text(254).pipe(z.email('Please check the email address'))),
  isChecked: z.boolean().optional(),
});

const params = z.object({ countryCode: text(10) });

/** Has the birth date that she has entered last, here or in her profile. */
function toRecord(
  { accountId, ...member }: typeof telehealthMembers.$inferSelect,
  { profile }: Account,
) {
  const record = { ...member, dayOfBirth: profile.birthDate?.slice(0, 10) ?? null };
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null));
}

export function telehealthRoutes(api: Api) {
  // An empty record means that the user has not joined.
  api.get('/user/telehealth-intros', async ({ db, account }) => {
    const member = await db
      .select()
      .from(telehealthMembers)
      .where(eq(telehealthMembers.accountId, account.id))
      .get();
    return member && toRecord(member, account);
  });

  api.post('/user/telehealth-intros', { body: joinBody }, async ({ db, account, body }) => {
    const { fullName, dayOfBirth } = body;
    // The services then ask her to confirm what she has just entered, not what she had before.
    await updateProfile(db, account, {
      ...(fullName && splitName(fullName, account.profile)),
      ...(dayOfBirth && { birthDate: dayOfBirth }),
    });
    const values = { ...body, accountId: account.id };
    const member = await db
      .insert(telehealthMembers)
      .values(values)
      .onConflictDoUpdate({ target: telehealthMembers.accountId, set: values })
      .returning()
      .get();
    return toRecord(member, account);
  });

  api.get(
    '/tele-health/products/:countryCode',
    { params },
    ({ params, account, origin }): TelehealthProductList => ({
      telehealthProducts: productsOf(params.countryCode, account, origin),
    }),
  );

  api.get(
    '/tele-health/categories/:countryCode',
    { params },
    ({ params: { countryCode } }): TelehealthCategoryList => ({
      key: countryCode,
      telehealthCategories: categoriesOf(countryCode),
    }),
  );
}
