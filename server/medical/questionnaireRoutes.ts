import { basename } from 'node:path';
import { and, desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import { PHOTO_ID_TYPE, SEX_OPTIONS } from '#/constants/formOptions';
import { isLastingAnswer } from '#/constants/medicalQuestions';
import { isMethodKey, type MethodKey, PROFILE_CHANGED } from '#/constants/medicalServices';
import type {
  AnswerData,
  AnswerMap,
  MedicalQuestionnaire,
  MedicalQuestionnaireResult,
  WpAuthUser,
} from '#/records/medical';
import { fullNameOf, splitName, updateProfile } from '../accounts/accounts';
import { birthDate } from '../accounts/schemas';
import type { Context } from '../db/store';
import type { Api, Call, WriteCall } from '../http/api';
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

const submission = z.object({
  methodKey,
  data: z.record(text(100), answer),
  /** Her profile as it was when she last confirmed it. Its texts are trimmed, like the saved ones. */
  wpAuthUser: z.record(z.string(), text().or(z.unknown())).optional(),
});

const profile = z.object({
  fullName: text(200).min(1),
  dateOfBirth: birthDate.pipe(day()),
  sex: z.literal(SEX_OPTIONS.map(({ value }) => value)),
  drugAllergies: text(1_000),
  /** An earlier answer's text, until she answers yes or no. */
  hasDrugAllergies: z.union([z.boolean(), text(1_000)]).optional(),
  photoIDType: z.enum(PHOTO_ID_TYPE),
  idNumber: text(50).min(1),
  photoIDURL: text(500).min(1),
});

export async function idPhotosOf({ db }: Context, accountId: number) {
  const sent = await db.select().from(submissions).where(eq(submissions.accountId, accountId));
  return sent.map(({ answers }) => {
    const { photoIDURL } = parse(profile.pick({ photoIDURL: true }), answers.PROFILE?.data.user);
    return basename(photoIDURL);
  });
}

async function reusableAnswersOf({ db, account }: Call, key: MethodKey): Promise<AnswerMap> {
  const last = await db
    .select({ answers: submissions.answers })
    .from(submissions)
    .where(and(eq(submissions.accountId, account.id), eq(submissions.methodKey, key)))
    .orderBy(desc(submissions.id))
    .get();
  const answers = Object.entries(last?.answers ?? {});
  return Object.fromEntries(answers.filter(([answerKey]) => isLastingAnswer(answerKey)));
}

/** Her settings and every service show and change the same profile. */
function wpAuthUserOf({ account, origin }: Call): WpAuthUser {
  const { profile: saved } = account;
  return {
    wpUserId: account.id,
    fullName: fullNameOf(account),
    dateOfBirth: saved.birthDate?.slice(0, 10).split('-').reverse().join('-'),
    sex: saved.sex,
    drugAllergies: saved.drugAllergies ?? undefined,
    photoIDType: saved.photoIDType ?? undefined,
    idNumber: saved.photoIDNumber ?? undefined,
    photoIDURL: saved.photoIDImage ? uploadUrl(origin, saved.photoIDImage) : undefined,
  };
}

/** Refuses to replace what she has saved since she last confirmed it. */
async function saveProfile(
  call: WriteCall,
  answer: AnswerData | undefined,
  confirmed: Record<string, unknown> | undefined,
) {
  const { db, account } = call;
  const user = parse(profile, answer?.user);
  const { fullName, dateOfBirth, sex, photoIDType, idNumber, hasDrugAllergies } = user;
  const photo = await requireOwnUpload(db, account.id, user.photoIDURL);
  if (hasDrugAllergies && !user.drugAllergies) throw invalid('Please fill in your drug allergies');
  const saved = Object.entries(wpAuthUserOf(call));
  await updateProfile(db, account, {
    ...splitName(fullName, account.profile),
    birthDate: dateOfBirth,
    sex,
    // Unlike an empty text, which means that she has never been asked.
    drugAllergies: user.drugAllergies || (hasDrugAllergies === false ? 'No' : ''),
    photoIDType,
    photoIDNumber: idNumber,
    photoIDImage: photo.name,
  });
  const written = new Map<string, unknown>(Object.entries(wpAuthUserOf(call)));
  const isNewer = saved.some(
    ([field, value]) => value !== written.get(field) && value !== confirmed?.[field],
  );
  if (confirmed && isNewer) {
    throw invalid(
      'Your information has changed since you began. Please confirm it again',
      PROFILE_CHANGED,
    );
  }
  return user;
}

export function questionnaireRoutes(api: Api) {
  addUploadRoute(api, `${PATH}/upload`, 'module', ['PHOTO_ID']);

  api.get(PATH, { query: z.object({ methodKey }) }, async (call): Promise<MedicalQuestionnaire> => {
    const { account, query } = call;
    return {
      questionnaires: entriesOf(query.methodKey, await purchaseHistoryOf(call, account.id)),
      collectData: await reusableAnswersOf(call, query.methodKey),
      wpAuthUser: wpAuthUserOf(call),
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
    const { dateOfBirth } = await saveProfile(call, answers.PROFILE?.data, body.wpAuthUser);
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
