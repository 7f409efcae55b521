import { fullNameOf } from '../accounts/accounts';
import type { SeedContext } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { telehealthMembers } from './tables';

const MEMBERS = ['pill', 'patch', 'invited', 'ph'] as const;

export function seedTelehealth({ db, accounts }: SeedContext) {
  const rows = MEMBERS.map((name) => {
    const { id, profile } = accounts[name];
    return {
      accountId: id,
      isChecked: true,
      countryCode: profile.country,
      fullName: fullNameOf(accounts[name]),
      dayOfBirth: profile.birthDate,
    };
  });
  return insertAll(db, telehealthMembers, rows);
}
