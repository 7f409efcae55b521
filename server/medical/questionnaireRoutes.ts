import { basename } from 'node:path';
import { and, desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import { PHOTO_ID_TYPE, SEX_OPTIONS } from '#/constants/formOptions';
import { isLastingAnswer } from '#/constants/medicalQuestions';
import { isMethodKey, type MethodKey } from '#/constants/medicalServices';
import type {
  AnswerMap,
  MedicalQuestionnaire,
  MedicalQuestionnaireResult,
  WpAuthUser,
} from '#/store/entities/medical/types';
import { fullNameOf } from '../accounts/accounts';
import type { Context } from '../db/store';
import type { Api, Call } from '../http/api';
import { invalid, tooLarge } from '../http/errors';
import { day, parse, text } from '../http/schemas';
import { dayText, yearsBetween } from '../time/days';
import { localDayOf } from '../time/zones';
import { addUploadRoute, requireOwnUpload, uploadUrl } from '../uploads/uploads';
import { purchaseHistoryOf } from './purchaseHistory';
import { entriesOf, SERVICES } from './services/services';
import { submissions } from './tables';

const PATH = '/users/medical-questionnaires';
const MAX_ANSWERS_LENGTH = 50_000;
const MAX_ANSWER_DEPTH = 10;

const methodKey = z.custom<MethodKey>(isMethodKey, 'This service is not known');

const isShallow = (value: unknown, depth = MAX_ANSWER_DEPTH): boolean =>
  typeof value !== 'object' ||
  value === null ||
  (depth > 0 && Object.values(value).every((inner) => isShallow(inner, depth - 1)));

const answer = z.object({
  index: z.union([z.number(), text(20)]),
  data: z.record(z.string(), z.unknown()).refine((data) => isShallow(data)),
});

const submission = z.object({ methodKey, data: z.record(text(100), answer) });

const profile = z.object({
  fullName: text(200).min(1),
  dateOfBirth: day('Please check your date of birth'),
  sex: z.literal(SEX_OPTIONS.map(({ value }) => value)),
  drugAllergies: text(1_000),
  photoIDType: z.enum(PHOTO_ID_TYPE),
  idNumber: text(50).min(1),
  photoIDURL: text(500).min(1),
});

const profileIn = (answers: AnswerMap) => parse(profile, answers.PROFILE?.data.user);

export async function idPhotosOf({ db }: Context, accountId: number) {
  const sent = await db.select().from(submissions).where(eq(submissions.accountId, accountId));
  return sent.map(({ answers }) => basename(profileIn(answers).photoIDURL));
}

async function lastAnswersOf({ db, account }: Call, key?: MethodKey) {
  const last = await db
    .select({ answers: submissions.answers })
    .from(submissions)
    .where(and(eq(submissions.accountId, account.id), key && eq(submissions.methodKey, key)))
    .orderBy(desc(submissions.id))
    .get();
  return last?.answers;
}

async function reusableAnswersOf(call: Call, key: MethodKey): Promise<AnswerMap> {
  const answers = Object.entries((await lastAnswersOf(call, key)) ?? {});
  return Object.fromEntries(answers.filter(([answerKey]) => isLastingAnswer(answerKey)));
}

/** What she has saved in her settings, completed by what she last confirmed for any service. */
async function wpAuthUserOf(call: Call): Promise<WpAuthUser> {
  const { id, profile: saved } = call.account;
  const answers = await lastAnswersOf(call);
  const confirmed = answers && profileIn(answers);
  const savedPhoto = saved.photoIDImage && uploadUrl(call.origin, saved.photoIDImage);
  const { photoIDType, idNumber } = saved.photoIDNumber
    ? { photoIDType: saved.photoIDType ?? undefined, idNumber: saved.photoIDNumber }
    : { ...confirmed };
  return {
    wpUserId: id,
    fullName: confirmed?.fullName ?? fullNameOf(call.account),
    dateOfBirth: (saved.birthDate ?? confirmed?.dateOfBirth)?.split('-').reverse().join('-'),
    sex: saved.sex || confirmed?.sex,
    drugAllergies: saved.drugAllergies || confirmed?.drugAllergies,
    photoIDType,
    idNumber,
    photoIDURL: savedPhoto || confirmed?.photoIDURL,
  };
}

export function questionnaireRoutes(api: Api) {
  addUploadRoute(api, `${PATH}/upload`, 'module', ['PHOTO_ID']);

  api.get(PATH, { query: z.object({ methodKey }) }, async (call): Promise<MedicalQuestionnaire> => {
    const { account, query } = call;
    return {
      questionnaires: entriesOf(query.methodKey, await purchaseHistoryOf(call, account.id)),
      collectData: await reusableAnswersOf(call, query.methodKey),
      wpAuthUser: await wpAuthUserOf(call),
    };
  });

  api.post(PATH, { body: submission }, async (call): Promise<MedicalQuestionnaireResult> => {
    const { db, account, body, now, zone } = call;
    const answers = body.data;
    if (JSON.stringify(answers).length > MAX_ANSWERS_LENGTH) {
      throw tooLarge('Your answers are too long. Please shorten them');
    }
    const service = SERVICES[body.methodKey];
    const history = await purchaseHistoryOf(call, account.id);
    const keys = service.entries(history).map(({ key }) => key);
    if (!Object.keys(answers).every((key) => keys.includes(key))) {
      throw invalid('These answers belong to another service');
    }
    const { photoIDURL, dateOfBirth } = profileIn(answers);
    await requireOwnUpload(db, account.id, photoIDURL);

    const age = yearsBetween(dateOfBirth, dayText(localDayOf(now, zone)));
    const outcome = service.outcome(answers, history, age);
    const row = { accountId: account.id, methodKey: body.methodKey, answers, outcome };
    const { id } = await db
      .insert(submissions)
      .values({ ...row, createdAt: now.toISOString() })
      .returning()
      .get();
    return { booking: outcome.booking, slotTime: outcome.slotTime, medical: { id } };
  });
}
