import {
  CHANNEL_CREDIT_UPDATE,
  CHANNEL_DOCTOR_CHAT_CONVERSATION,
  CHANNEL_LOCAL_PUSH,
  CHANNEL_USER,
} from '#/constants/realtime';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import { findOwnConversation } from '../doctorChat/conversations';

/** Whether an account may listen on the channel that ends in `id`. */
type Rule = (call: { db: Db; account: Account; id: number }) => boolean | Promise<boolean>;

const isOwn: Rule = ({ account, id }) => account.id === id;

/** Who may listen, by channel prefix. A channel without a row is refused. */
const RULES: Partial<Record<string, Rule>> = {
  [CHANNEL_CREDIT_UPDATE]: isOwn,
  [CHANNEL_USER]: isOwn,
  [CHANNEL_LOCAL_PUSH]: isOwn,
  [CHANNEL_DOCTOR_CHAT_CONVERSATION]: async ({ db, account, id }) =>
    (await findOwnConversation(db, account, id)) !== undefined,
};

export async function mayListen(db: Db, account: Account, channel: string) {
  const [, prefix = '', id] = /^(.+\.)([1-9]\d{0,14})$/.exec(channel) ?? [];
  return (await RULES[prefix]?.({ db, account, id: Number(id) })) ?? false;
}
