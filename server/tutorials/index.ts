import { z } from 'zod';
import * as TUTORIAL_TYPES from '#/constants/tutorials';
import { requireAccountByEmail, updateProfile } from '../accounts/accounts';
import { email } from '../accounts/schemas';
import type { SeedName } from '../accounts/seeds';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import { deskControl } from '../dev/controls';
import type { Feature } from '../http/feature';

const ALL = Object.values(TUTORIAL_TYPES);
/** They tell those who knew the app before what has changed. */
const ANNOUNCEMENTS: string[] = [
  TUTORIAL_TYPES.COMMUNITY_LANGUAGE_TUTORIAL_TYPE,
  TUTORIAL_TYPES.COMMUNITY_TOPIC_FILTER_DOCTOR_TUTORIAL,
];
/** What is due for anyone who signs up. */
const FIRST_TUTORIALS = ALL.filter((type) => !ANNOUNCEMENTS.includes(type));

const SEEDED_TUTORIALS: [SeedName, string[]][] = [
  ['new', FIRST_TUTORIALS],
  ['newhire', FIRST_TUTORIALS],
  ['demo', [TUTORIAL_TYPES.TELEHEALTH_TUTORIAL_TYPE]],
  ['both', [TUTORIAL_TYPES.DOCTOR_CHATS_TUTORIAL, TUTORIAL_TYPES.COMMUNITY_TUTORIAL_TYPE]],
];

const finished = z.object({ type: z.literal(ALL) });

function setActive(db: Db, account: Account, types: string[], active: boolean) {
  const changes = Object.fromEntries(types.map((type) => [type, { active }]));
  return updateProfile(db, account, { turtorials: { ...account.profile.turtorials, ...changes } });
}

const STATES = ['due', 'announced', 'done'] as const;

const tutorialsControl = deskControl({
  path: 'tutorials',
  title: 'Tours and tutorials',
  description:
    'Applies to all of them when the app next starts. Announced: only the news about features is due.',
  button: 'Set',
  fields: [
    { name: 'email', label: 'Account', value: 'pill@nolu.test' },
    { name: 'state', label: 'State', options: STATES },
  ],
  body: z.object({ email, state: z.enum(STATES) }),
  async run({ db, body }) {
    const account = await requireAccountByEmail(db, body.email);
    await setActive(db, account, ALL, body.state === 'due');
    if (body.state === 'announced') await setActive(db, account, ANNOUNCEMENTS, true);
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
