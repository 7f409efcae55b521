import { z } from 'zod';
import * as TUTORIAL_TYPES from '#/constants/tutorials';
import { updateProfile } from '../accounts/accounts';
import type { SeedName } from '../accounts/seeds';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import type { Feature } from '../http/feature';

const { DOCTOR_CHATS_TUTORIAL } = TUTORIAL_TYPES;
const COMMUNITY = [
  TUTORIAL_TYPES.COMMUNITY_TUTORIAL_TYPE,
  TUTORIAL_TYPES.COMMUNITY_LANGUAGE_TUTORIAL_TYPE,
];

/** What is due for anyone who signs up. */
const FIRST_TUTORIALS = [DOCTOR_CHATS_TUTORIAL, ...COMMUNITY];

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

export const tutorialsFeature: Feature = {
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
