import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { updateProfile } from '../accounts/accounts';
import type { Api, Call } from '../http/api';
import { optional, text } from '../http/schemas';
import { communitySettings } from './tables';

const memberChanges = z.object({
  communityUserName: optional(text(50)),
  languagesFilterDefault: optional(z.array(text(20)).max(50)),
});

async function toMember({ db, account: { id, profile } }: Call) {
  const settings = await db
    .select()
    .from(communitySettings)
    .where(eq(communitySettings.accountId, id))
    .get();
  return {
    id,
    communityUserName: profile.communityUserName,
    didAwareCommunityNotification: profile.didAwareCommunityNotification,
    setting: { languagesFilterDefault: settings?.languagesFilterDefault },
  };
}

export function communityRoutes(api: Api) {
  api.get('/me', toMember);

  api.put('/me', { body: memberChanges }, async (call) => {
    const { db, account } = call;
    const { communityUserName, languagesFilterDefault } = call.body;
    if (communityUserName) await updateProfile(db, account, { communityUserName });
    if (languagesFilterDefault) {
      await db
        .insert(communitySettings)
        .values({ accountId: account.id, languagesFilterDefault })
        .onConflictDoUpdate({
          target: communitySettings.accountId,
          set: { languagesFilterDefault },
        });
    }
    return toMember(call);
  });

  api.post('/users/aware-notifs', async ({ db, account }) => {
    await updateProfile(db, account, { didAwareCommunityNotification: true });
    return { unread: 0 };
  });
}
