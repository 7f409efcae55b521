import type { User } from '#/records/users';
import type { Context, WriteContext } from '../db/store';
import type { Account } from './tables';

/** A feature's hooks into reading, creating and deleting an account. */
export type AccountHooks = {
  /** Fields that the feature adds to the user record. */
  userFields?: (
    context: Context & { origin: string; zone: string },
    account: Account,
  ) => Partial<User> | Promise<Partial<User>>;
  /** Runs for new sign-ups, not for seeded accounts. */
  onAccountCreated?: (context: WriteContext, account: Account) => Promise<unknown>;
  /** Runs while the rows still exist, for what the cascade doesn't reach, such as files. */
  onAccountDeleted?: (context: WriteContext, account: Account) => Promise<unknown>;
  /** The names of the account's uploads that the feature refers to; the others are deleted. */
  uploadsInUse?: (context: Context, accountId: number) => Promise<string[]>;
};

export type WithHooks = { accountHooks: readonly AccountHooks[] };

declare module 'fastify' {
  interface FastifyInstance extends WithHooks {}
}
