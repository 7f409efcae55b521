/*
 * Shows and changes the community settings of the signed-in account. The handlers write straight
 * into the account and its profile, and toMember picks the fields that are sent.
 */
import type { Api } from '../api';
import type { Account } from '../data';
import { textOf, textsIn } from '../input';

const toMember = ({ id, profile, languagesFilterDefault }: Account) => ({
  id,
  communityUserName: profile.communityUserName,
  didAwareCommunityNotification: profile.didAwareCommunityNotification,
  setting: { languagesFilterDefault },
});

export function communityUser(api: Api) {
  api.get('/me', ({ account }) => toMember(account));

  api.put('/me', ({ account, body }) => {
    // Fields that are left out keep their value. An empty name changes nothing either, while an
    // empty list from textsIn would replace the old one.
    const languages = textsIn(body.languagesFilterDefault);
    if (languages) account.languagesFilterDefault = languages;
    const name = textOf(body, 'communityUserName');
    if (name) account.profile.communityUserName = name;
    return toMember(account);
  });

  api.post('/users/aware-notifs', ({ account }) => {
    account.profile.didAwareCommunityNotification = true;
    return { unread: 0 };
  });
}
