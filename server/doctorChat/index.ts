/*
 * Joins the doctor chat to the server: its routes, seeds, desk control and start-up work.
 */
import type { Feature } from '../http/feature';
import { welcomeCredits } from './credits';
import { replyControl, sendDueReplies } from './replies';
import { doctorChatRoutes } from './routes';
import { seedDoctorChat } from './seeds';
import { messageCredits } from './tables';

export const doctorChatFeature: Feature = {
  routes: { doctorChat: doctorChatRoutes },
  seed: seedDoctorChat,
  plugin: ({ store }) => store.write(sendDueReplies),
  deskControls: [replyControl],
  // spendCredit only updates a credit row, so each new account needs one from the start.
  onAccountCreated: ({ db, now }, { id }) =>
    db.insert(messageCredits).values(welcomeCredits(id, now)),
};
