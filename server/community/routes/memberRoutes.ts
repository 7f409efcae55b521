import { and, eq, isNotNull } from 'drizzle-orm';
import { z } from 'zod';
import {
  COMMUNITY_DISPLAY_NAME_MAX_CHARS as MAX,
  COMMUNITY_DISPLAY_NAME_MIN_CHARS as MIN,
} from '#/constants/community';
import type { LanguageSettings } from '#/records/community';
import { trimSpaces } from '#/utils/text';
import { updateProfile } from '../../accounts/accounts';
import { accounts } from '../../accounts/tables';
import type { Api, Call } from '../../http/api';
import { invalid } from '../../http/errors';
import { selectPage } from '../../http/paging';
import { optional, pageQuery, text } from '../../http/schemas';
import { findFeedLanguages, LANGUAGES, POPULAR_CODES, toLanguages } from '../languages';
import {
  findSettings,
  isInvisible,
  isNotBlocked,
  isStaffName,
  saveSettings,
  selectUsers,
  storedName,
  toCommunityUser,
} from '../members';
import { isAwareOfNews } from '../notifications';
import { comments, members, topics } from '../tables';

const NAME_RULE = `Please choose a name of ${MIN} to ${MAX} characters`;

const displayName = text(200)
  .transform((name) => trimSpaces(name))
  .pipe(z.string().min(MIN, NAME_RULE).max(MAX, NAME_RULE))
  // A bracket would break a stored mention.
  .refine((name) => !/[[\]]/.test(name), 'Please choose a name without square brackets')
  .refine((name) => !isInvisible(name), 'Please choose a name that others can see')
  // These characters reverse the text after them, which may then read as a doctor's name.
  .refine(
    (name) => !/[\u202a-\u202e\u2066-\u2069]/.test(name),
    'That name has hidden characters. Please type it instead of pasting it',
  );

const languageCodes = z.array(text(20)).max(50);

const memberChanges = z.object({
  communityUserName: displayName.optional(),
  languagesFilterDefault: optional(languageCodes),
});

const userQuery = pageQuery.extend({ roleName: optional(z.enum(['Doctor', 'Moderator'])) });

/** Whether a topic or comment shows her display name. */
async function hasWritten({ db, account }: Call) {
  const count = (table: typeof topics | typeof comments) =>
    db.$count(table, eq(table.accountId, account.id));
  return (await count(topics)) + (await count(comments)) > 0;
}

async function toMember(call: Call) {
  const { id, profile } = call.account;
  const settings = await findSettings(call.db, id);
  return {
    id,
    communityUserName: profile.communityUserName,
    didAwareCommunityNotification: await isAwareOfNews(call),
    hasWritten: await hasWritten(call),
    setting: { languagesFilterDefault: settings?.languagesFilterDefault ?? undefined },
  };
}

const toLanguageSettings = async (call: Call): Promise<LanguageSettings> => ({
  all: LANGUAGES,
  current: await findFeedLanguages(call),
  popular: toLanguages(POPULAR_CODES),
});

export function memberRoutes(api: Api) {
  api.get('/me', toMember);

  api.put('/me', { body: memberChanges }, async (call) => {
    const { communityUserName, languagesFilterDefault } = call.body;
    if (communityUserName && (await isStaffName(call, communityUserName))) {
      throw invalid("Please choose a name that doesn't look like a doctor's or moderator's");
    }
    if (communityUserName) await updateProfile(call.db, call.account, { communityUserName });
    if (languagesFilterDefault) await saveSettings(call, { languagesFilterDefault });
    return toMember(call);
  });

  api.get('/users', { query: userQuery }, async (call) => {
    const { db, origin, query } = call;
    // Someone without a display name has not joined the community.
    const where = and(
      isNotNull(storedName),
      isNotBlocked(call, accounts.id),
      query.roleName && eq(members.role, query.roleName),
    );
    const page = await selectPage(db, selectUsers(db).where(where).orderBy(accounts.id), query);
    return page.map((row) => toCommunityUser(origin, row));
  });

  api.get('/topics/language-settings', toLanguageSettings);

  api.put(
    '/topics/language-settings',
    { body: z.object({ codes: languageCodes }) },
    async (call) => {
      const codes = toLanguages(call.body.codes).map(({ code }) => code);
      await saveSettings(call, { languageCodes: codes });
      return toLanguageSettings(call);
    },
  );
}
