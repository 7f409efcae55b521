import { z } from 'zod';
import { CHANNEL_LOCAL_PUSH } from '#/constants/realtime';
import { requireAccountByEmail } from '../accounts/accounts';
import { email } from '../accounts/schemas';
import { deskControl } from '../dev/controls';
import type { Feature } from '../http/feature';
import { text } from '../http/schemas';
import { dropKept } from '../realtime/hub';
import { sendPush } from './sendPush';

/** The desk's form sends the data as JSON text. */
function fromJson(value: unknown) {
  try {
    return typeof value === 'string' ? JSON.parse(value) : value;
  } catch {
    return value;
  }
}

const pushControl = deskControl({
  path: 'push',
  title: 'Push notification',
  button: 'Send',
  fields: [
    { name: 'email', label: 'To', value: 'pill@nolu.test' },
    { name: 'title', label: 'Title', value: 'Your insights are ready' },
    { name: 'body', label: 'Text', value: 'Tap to read them.' },
    { name: 'data', label: 'Data', value: '{"deeplink": "noluapp://insight"}' },
  ],
  body: z.object({
    email,
    title: text(200).default(''),
    body: text(2_000).default(''),
    data: z.preprocess(fromJson, z.record(text(100), text(4_000))).default({}),
  }),
  async run(context) {
    const { email: address, ...push } = context.body;
    const account = await requireAccountByEmail(context.db, address);
    const isSignedIn = await sendPush(context, account.id, push);
    return isSignedIn ? 'Sent' : 'Not delivered: this account is not signed in on any device';
  },
});

export const pushFeature: Feature = {
  deskControls: [pushControl],
  onAccountDeleted: async ({ afterCommit }, { id }) =>
    afterCommit(() => dropKept(CHANNEL_LOCAL_PUSH + id)),
};
