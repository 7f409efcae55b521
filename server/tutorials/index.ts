import { z } from 'zod';
import * as TUTORIAL_TYPES from '#/constants/tutorials';
import { requireAccountByEmail, updateProfile } from '../accounts/accounts';
import { email } from '../accounts/schemas';
import type { SeedName } from '../accounts/seeds';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import { deskControl } from '../dev/controls';
import type { Feature } from '../http/feature';

const { DOCTOR_CHATS_TUTORIAL } = TUTORIAL_TYPES;
const COMMUNITY = [
  TUTORIAL_TYPES.COMMUNITY_TUTORIAL_TYPE,
  TUTORIAL_TYPES.COMMUNITY_LANGUAGE_TUTORIAL_TYPE,
];

/** What is due for anyone who signs up. */
const FIRST_TUTORIALS = Object.values(TUTORIAL_TYPES);

const SEEDED_TUTORIALS: [SeedName, string[]][] = [
  ['new', FIRST_TUTORIALS],
  ['newhire', FIRST_TUTORIALS],
  ['demo', [TUTORIAL_TYPES.TELEHEALTH_TUTORIAL_TYPE]],
  ['both', [DOCTOR_CHATS_TUTORIAL, ...COMMUNITY]],
];

const finished = z.object({ type: z.literal(Object.values(TUTORIAL_TYPES)) });

function setActive(db: Db, account: Account, types: string[], active: boolean) {
  const changes = Object.fromEntries(types.map((type) => [type, { active }]));
  return updateProfile(db, account, { turtorials: { ...account.profile.turtorials, ...changes } });
}

const tutorialsControl = deskControl({
  path: 'tutorials',
  title: 'Tours and tutorials',
  description: 'Applies to all of them when the app next starts.',
  button: 'Set',
  fields: [
    { name: 'email', label: 'Account', value: 'pill@nolu.test' },
    { name: 'state', label: 'State', options: ['due', 'done'] },
  ],
  body: z.object({ email, state: z.enum(['due', 'done']) }),
  async run({ db, body }) {
    const account = await requireAccountByEmail(db, body.email);
    await setActive(db, account, FIRST_TUTORIALS, body.state === 'due');
    return `All are ${body.state}`;
  },
});

export const tutorialsFeature: Feature = {
  deskControls: [tutorialsControl],
  routes: {
    main(api) {
      api.post('/tutorials', { body: finished }, async ({ db, account, body }) => {
        await setActive(db, account, [body.type], false);
        return { id: body.type };
      });
    },
  },
  async seed({ db, accounts }) {
    for (const [name, types] of SEEDED_TUTORIALS) await setActive(db, accounts[name], types, true);
  },
  onAccountCreated: ({ db }, account) => setActive(db, account, FIRST_TUTORIALS, true),
};
