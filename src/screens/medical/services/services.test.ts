import type { QuestionKey } from '#/constants/medicalQuestions';
import { METHOD_KEY_NAVIGATE, type MethodKey } from '#/constants/medicalServices';
import type { AnswerData, LastPurchase, MedicalQuestionnaire } from '#/records/medical';
import { NAVIGATORS } from '#/routing/routes';
import { findErrors } from '#/utils/validation';
import { entriesOf } from '../../../../server/medical/services/services';
import { answerOf, entryOf } from '../answers';
import { answersOf, nextStep, toAnswer } from './Service';
import { SERVICES } from './services';

const REFILL = 'BIRTH_CONTROL_REFILL';
const REQUEST = 'BIRTH_CONTROL_REQUEST';
const STATEMENT = 'STATEMENT_BEST_APPLIES';
const OTHER_HISTORY = 'OTHER_MEDICAL_HISTORY';
const OTHER_CONDITION = 'OTHER_CONDITION_OR_MEDICAL_HISTORY';
const MEDICATION = 'CHOOSE_MEDICATION';
const PACKAGE = 'CHOOSE_PRODUCT_PACKAGE';

type Answers = Record<string, AnswerData>;

const BOUGHT = { id: 'gestodene-6', name: 'Gestodene pill' };
const PATCH = { [MEDICATION]: { selectedOption: 'PATCH', selectedMedication: 'patch' } };
const statement = (selectedOption: unknown) => ({ [STATEMENT]: { selectedOption } });

/** The local server's questions with these answers. */
function recordOf(methodKey: MethodKey, answers: Answers, lastPurchase: LastPurchase = BOUGHT) {
  const stored = Object.entries(answers).map(([key, data]) => [key, { data, index: 1 }]);
  return {
    questionnaires: entriesOf(methodKey, { lastPurchase, hasOldPrescription: false }),
    collectData: Object.fromEntries(stored),
  } satisfies MedicalQuestionnaire;
}

function stepOf(methodKey: MethodKey, key: string) {
  const step = SERVICES[methodKey].steps.find((candidate) => candidate.key === key);
  if (!step) throw new Error(`${methodKey} has no step ${key}`);
  return step;
}

/** Opens a step on stored answers and presses Next. */
function reopen(methodKey: MethodKey, key: QuestionKey, answers: Answers, purchase?: LastPurchase) {
  const step = stepOf(methodKey, key);
  const { question } = step;
  const record = recordOf(methodKey, answers, purchase);
  const context = { record, entry: entryOf(record, key), stored: answerOf(record, key) };
  const form = { ...question.initial(context) };
  if (!question.isComplete(form, context)) return 'disabled';
  const [error] = Object.values(findErrors(form, question.rules?.(form) ?? {}) ?? {}).flat();
  return error ?? toAnswer(step, form, { ...context, isChanged: false })?.data;
}

test.each(Object.values(SERVICES))('$methodKey has a screen for each route', (service) => {
  const routes = [service.start, service.profile.route, ...service.steps.map(({ route }) => route)];
  expect(routes.sort()).toEqual([...NAVIGATORS[METHOD_KEY_NAVIGATE[service.methodKey]]].sort());
});

test.each<[MethodKey, string, Answers, string | undefined, LastPurchase?]>([
  [REFILL, STATEMENT, statement(2), 'MEDICAL_HISTORY', BOUGHT],
  [REFILL, STATEMENT, statement(3), undefined, BOUGHT],
  [REFILL, STATEMENT, statement(4), undefined, BOUGHT],
  [REFILL, STATEMENT, statement('3'), 'MEDICAL_HISTORY', BOUGHT],
  [REFILL, OTHER_HISTORY, statement(1), PACKAGE, BOUGHT],
  [REFILL, OTHER_HISTORY, statement(1), MEDICATION, { id: 'discontinued' }],
  [REFILL, OTHER_HISTORY, statement(2), MEDICATION, BOUGHT],
  [REQUEST, 'DO_SMOKE', { DO_SMOKE: { selectedOption: 'YES' } }, 'HAS_SMOKED', BOUGHT],
  [REQUEST, OTHER_HISTORY, statement(1), MEDICATION, BOUGHT],
  [REQUEST, OTHER_HISTORY, statement('1'), undefined, BOUGHT],
  ['STI_TELECONSULTATION', STATEMENT, statement(['1', '3']), undefined, BOUGHT],
  [
    'STI_TESTING',
    'WHY_THINKING_STI_TEST',
    { WHY_THINKING_STI_TEST: { selectedOption: 'ROUTINE' } },
    'SAMPLE_COLLECTION_LOCATION',
    BOUGHT,
  ],
])('%s after %s with %j goes to %s', (methodKey, key, answers, next, purchase) => {
  const record = recordOf(methodKey, answers, purchase);
  expect(nextStep(SERVICES[methodKey], record, stepOf(methodKey, key))?.key).toBe(next);
});

const yes = (medicationsTaking: string) => ({ selectedOption: 'YES', medicationsTaking });
const BLANK = "This field can't be blank";
const SHORT = 'This field is too short (minimum is 5 characters)';

test.each<[MethodKey, QuestionKey, AnswerData, AnswerData | string]>([
  [REFILL, OTHER_HISTORY, { selectedOption: 'YES', selectedYesOption: 'ab  c' }, 'disabled'],
  [
    REFILL,
    OTHER_HISTORY,
    { selectedOption: 'YES', selectedYesOption: ' ab  cd ' },
    { selectedOption: 'YES', selectedYesOption: 'ab cd' },
  ],
  [REQUEST, OTHER_HISTORY, yes(''), BLANK],
  [REQUEST, OTHER_HISTORY, yes(' Asthma '), yes(' Asthma ')],
  [REQUEST, 'BRAND_USED', { selectedOption: 'YES', brandUsed: 'RING' }, 'disabled'],
  [
    REQUEST,
    'BRAND_USED',
    { selectedOption: 'YES', brandUsed: 'OTHER', selectedHappyOption: 'YES', otherBrandUsed: 'ab' },
    SHORT,
  ],
  [REQUEST, 'MEDICAL_HISTORY', { selectedOption: ['NO_LONGER_OFFERED'] }, 'disabled'],
  [REQUEST, MEDICATION, { selectedOption: 'PILL', selectedMedication: 'patch' }, 'disabled'],
  ['BIRTH_CONTROL_TELECONSULTATION', OTHER_HISTORY, yes(''), 'disabled'],
  ['BIRTH_CONTROL_TELECONSULTATION', OTHER_HISTORY, yes('     '), BLANK],
  [
    'ACNE_TELECONSULTATION',
    OTHER_CONDITION,
    yes('a'.repeat(1001)),
    'This field is too long (maximum is 1000 characters)',
  ],
  ['ACNE_TELECONSULTATION', 'ON_ACNE_OR_SKIN_TREATMENT', yes('A cream'), 'disabled'],
  ['STI_TELECONSULTATION', STATEMENT, { selectedOption: [3, 1] }, { selectedOption: ['1', '3'] }],
  ['STI_TESTING', 'WHY_THINKING_STI_TEST', { selectedOption: 'ROUTINE' }, 'disabled'],
  ['STI_TESTING', MEDICATION, {}, { productIndex: 1, productId: 'sti-test-standard' }],
  [
    'STI_TESTING',
    MEDICATION,
    { productIndex: 0 },
    { productIndex: 0, productId: 'sti-test-basic' },
  ],
  [
    'STI_TESTING',
    'SAMPLE_COLLECTION_LOCATION',
    { selectedOption: { value: 'A_PLACE_OF_MY_CHOICE' }, address: '1 Fern Road' },
    'disabled',
  ],
  ['SEXUAL_HEALTH', STATEMENT, { selectedOption: 2 }, 'disabled'],
  ['SEXUAL_HEALTH', 'SELECT_SYMPTOMS', { selectedSymptomOther: 'ENTER_MY_OWN' }, BLANK],
  [
    'SEXUAL_HEALTH',
    OTHER_CONDITION,
    { selectedOptions: 'YES', medicationsTaking: 'Diabetes' },
    { selectedOptions: 'YES', medicationsTaking: 'Diabetes' },
  ],
  [
    'HAIR_LOSS_TELECONSULTATION',
    'HAIR_LOSS_MEDICATION_OR_TREATMENT',
    {
      selectedOption: 'YES',
      selectedYesOptions: { medicationsTaking: 'Oil', medicationWork: 'NO' },
    },
    SHORT,
  ],
])('%s, %s: case %#', (methodKey, key, stored, expected) => {
  expect(reopen(methodKey, key, { [key]: stored })).toEqual(expected);
});

/** Opens a step on an answer with details, corrects it and presses Next. */
function correct(methodKey: MethodKey, key: QuestionKey, stored: AnswerData, patch: AnswerData) {
  const step = stepOf(methodKey, key);
  const record = recordOf(methodKey, { [key]: stored });
  const context = { record, entry: entryOf(record, key), stored };
  const form = { ...step.question.initial(context), ...patch };
  return toAnswer(step, form, { ...context, isChanged: false });
}

const NO = { selectedOption: 'NO' };

test.each<[MethodKey, QuestionKey, AnswerData, AnswerData, AnswerData]>([
  [
    REQUEST,
    'BRAND_USED',
    { ...yes('Headaches'), brandUsed: 'OTHER', otherBrandUsed: 'Mine', selectedHappyOption: 'NO' },
    NO,
    {
      ...NO,
      brandUsed: '',
      brandLabel: '',
      otherBrandUsed: '',
      selectedHappyOption: '',
      medicationsTaking: '',
    },
  ],
  [
    REQUEST,
    'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
    { selectedOption: 'YES', selectedBlood: 'HIGH' },
    NO,
    { ...NO, selectedBlood: '' },
  ],
  [
    'ACNE_TELECONSULTATION',
    'ON_ACNE_OR_SKIN_TREATMENT',
    { ...yes('A cream'), medicationWork: 'NO', sideEffects: 'YES' },
    NO,
    { ...NO, medicationsTaking: '', medicationWork: '', sideEffects: '' },
  ],
  [
    'HAIR_LOSS_TELECONSULTATION',
    'HAIR_LOSS_MEDICATION_OR_TREATMENT',
    { selectedOption: 'YES', selectedYesOptions: { medicationsTaking: 'Oil' } },
    NO,
    { ...NO, selectedYesOptions: {} },
  ],
  [
    'SEXUAL_HEALTH',
    'TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE',
    { selectedOption: 'YES', selectedYesOptions: [{ key: 'medicationName', value: 'A cream' }] },
    NO,
    { ...NO, selectedYesOptions: [] },
  ],
  [
    'SEXUAL_HEALTH',
    STATEMENT,
    { selectedOption: 2, previousSymptoms: ['UTI'] },
    { selectedOption: 1 },
    { selectedOption: 1, previousSymptoms: [] },
  ],
  [
    'EMERGENCY_CONTRACEPTION',
    'EMERGENCY_CONTRACEPTION_USED',
    { selectedOption: 'YES', daysUsed: '12', brandUsed: 'Mine' },
    NO,
    { ...NO, daysUsed: null, brandUsed: '' },
  ],
  [
    'MENSTRUAL_HEALTH',
    'SELECT_SYMPTOMS',
    { selectedSymptomOther: 'ENTER_MY_OWN_DESCRIPTION', symptomOther: 'Bloating' },
    { selectedSymptomOther: '' },
    { selectedOptions: [], selectedSymptomOther: '', symptomOther: '' },
  ],
])('%s, %s: details behind a corrected answer are kept, but not sent', (...args) => {
  const [methodKey, key, stored, correction, sent] = args;
  const answer = correct(methodKey, key, stored, correction);
  expect(answer?.data).toEqual(sent);
  const fields = Object.keys(correction).map((field) => [field, stored[field]]);
  const back = correct(methodKey, key, { ...answer?.entered }, Object.fromEntries(fields));
  expect(back?.data).toMatchObject(stored);
});

test('answers to a question that she no longer reaches are not sent', () => {
  const answers = { MORE_INFORMATION: { medicationsTaking: 'The HPV vaccine' } };
  const sent = (selectedOption: unknown) =>
    Object.keys(
      answersOf(
        SERVICES.STI_TELECONSULTATION,
        recordOf('STI_TELECONSULTATION', { PROFILE: {}, ...statement(selectedOption), ...answers }),
      ),
    );
  expect(sent([5])).toEqual(['PROFILE', STATEMENT, 'MORE_INFORMATION']);
  expect(sent(['1'])).toEqual(['PROFILE', STATEMENT]);
});

test.each<[string, Answers, string, LastPurchase]>([
  ['her last purchase', { ...statement(1), ...PATCH }, 'gestodene-6', BOUGHT],
  ['its replacement', statement(1), 'patch-1', { id: 'discontinued', replaceId: 'patch-1' }],
  ['the default', { ...statement(2), ...PATCH }, 'patch-3', BOUGHT],
  ['the stored pack', { ...PATCH, [PACKAGE]: { productId: 'patch-12' } }, 'patch-12', BOUGHT],
  [
    'no pack of another product',
    { ...PATCH, [PACKAGE]: { productId: BOUGHT.id } },
    'patch-3',
    BOUGHT,
  ],
])('a refill preselects %s', (_, answers, productId, purchase) => {
  expect(reopen(REFILL, PACKAGE, answers, purchase)).toEqual({ productId });
});

test.each([
  ['PAST_12_HOURS', 'emergency-levonorgestrel'],
  ['BT_12_48_HOURS', 'emergency-ulipristal'],
  ['BT_2_4_DAYS', 'emergency-ulipristal'],
])('after %s a stored levonorgestrel pill becomes %s', (selected, productId) => {
  const answers = {
    LAST_UNPROTECTED_INTERCOURSE: { selected },
    PREFERRED_BRAND: { productId: 'emergency-levonorgestrel' },
  };
  expect(reopen('EMERGENCY_CONTRACEPTION', 'PREFERRED_BRAND', answers)).toMatchObject({
    productId,
  });
});
