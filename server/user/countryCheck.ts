import { z } from 'zod';
import { requireAccountByEmail, updateProfile } from '../accounts/accounts';
import { email } from '../accounts/schemas';
import { deskControl } from '../dev/controls';

export const countryCheckControl = deskControl({
  path: 'country-check',
  title: 'Country check',
  description: 'Today asks the user to confirm her country when the app next starts.',
  button: 'Ask',
  fields: [{ name: 'email', label: 'Account', value: 'pill@nolu.test' }],
  body: z.object({ email }),
  async run({ db, body }) {
    const account = await requireAccountByEmail(db, body.email);
    await updateProfile(db, account, { forcedCountryUpdateFlag: true });
    return 'The country check is due';
  },
});
