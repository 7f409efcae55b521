import { SERVICES } from '../services/services';
import {
  answerAllergies,
  hasAllergies,
  isStopped,
  toProfileAnswer,
  toProfileForm,
} from './profileForm';

const wpAuthUser = { fullName: ' Mei  Tan ', dateOfBirth: '17-05-1994', idNumber: ' K 1 ' };
const form = toProfileForm({ saved: wpAuthUser, changes: {} });

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 2, 20, 10) }));
afterAll(() => jest.useRealTimers());

const STOPPING = [
  'BIRTH_CONTROL_REFILL',
  'BIRTH_CONTROL_REQUEST',
  'BIRTH_CONTROL_TELECONSULTATION',
  'MENSTRUAL_HEALTH',
  'SEXUAL_HEALTH',
  'EMERGENCY_CONTRACEPTION',
];

test.each([
  ['a man', { sex: 'Male' }, STOPPING],
  ['a user who turns 18 tomorrow', { dateOfBirth: '2008-03-21' }, STOPPING],
  ['a user who turns 18 today', { dateOfBirth: '2008-03-20' }, []],
  ['a non-binary user', { sex: 'Non-binary' }, []],
])('the services that stop %s', (_, fields, expected) => {
  const stopping = Object.values(SERVICES).filter(({ profile }) =>
    isStopped({ ...form, ...fields }, profile),
  );
  expect(stopping.map(({ methodKey }) => methodKey)).toEqual(expected);
});

test.each([
  ['', false],
  ['No', false],
  ['Novocaine', true],
])('the stored allergies "%s" count as allergies: %s', (drugAllergies, expected) => {
  expect(hasAllergies(toProfileForm({ saved: { drugAllergies }, changes: {} }))).toBe(expected);
});

test('allergies are not sent with a "No", but come back with a "Yes"', () => {
  const aspirin = toProfileForm({ saved: { drugAllergies: 'Aspirin' }, changes: {} });
  const corrected = { ...aspirin, ...answerAllergies(aspirin, false) };
  const { user } = toProfileAnswer(corrected, SERVICES.SEXUAL_HEALTH.profile);
  expect(user).toMatchObject({ hasDrugAllergies: false, drugAllergies: '' });
  const back = { ...corrected, ...answerAllergies(corrected, true) };
  expect(back.drugAllergies).toBe('Aspirin');

  const none = toProfileForm({ saved: { drugAllergies: 'No' }, changes: {} });
  expect(answerAllergies(none, true).drugAllergies).toBe('');
});

test.each([
  ['SEXUAL_HEALTH', { idNumber: 'K 1', isPickingDate: false }],
  ['ACNE_TELECONSULTATION', { idNumber: ' K 1 ', photoIDNumber: 'K 1', isPickingDate: true }],
] as const)('the profile answer of %s', (methodKey, fields) => {
  const { user } = toProfileAnswer(form, SERVICES[methodKey].profile);
  expect(user).toEqual({ ...form, fullName: 'Mei Tan', ...fields });
});
