import type { Api } from '../api';
import type { Account } from '../data';
import { textOf } from '../input';

const toMember = ({ id, profile, languagesFilterDefault }: Account) => ({
  id,
  communityUserName: profile.communityUserName,
  didAwareCommunityNotification: profile.didAwareCommunityNotification,
  setting: { languagesFilterDefault },
});

export function communityUser(api: Api) {
  api.get('/me', ({ account }) => toMember(account));

  api.put('/me', ({ account, body }) => {
    const languages = body.languagesFilterDefault;
    if (Array.isArray(languages)) account.languagesFilterDefault = languages.map(String);
    const name = textOf(body, 'communityUserName');
    if (name) account.profile.communityUserName = name;
    return toMember(account);
  });

  api.post('/users/aware-notifs', ({ account }) => {
    account.profile.didAwareCommunityNotification = true;
    return { unread: 0 };
  });
}
