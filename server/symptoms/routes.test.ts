import type { ActionPlan } from '#/records/actionPlans';
import type { InsightGroup } from '#/records/insights';
import type { MethodItem } from '#/records/methodItems';
import { type Method, openServer, type TestServer } from '../testServer';
import { SYMPTOMS } from './catalogue';

const SYMPTOM_LIST = '/contraceptive-method/THE_PILL/contraceptive-method-symptom';
const LOG_SYMPTOMS = '/user-symptom-log/mass-store';
const LOG_MEDICINE = '/user-medication-logs';
const VISIBILITY = '/contraceptive-method-symptom/visibility';
const RIFAMPICIN = 9;
const APREPITANT = 12;

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test', { now: '2026-03-10T02:00:00Z' });
});
afterEach(() => server.close());

type Client = Pick<TestServer, 'request'>;

async function hiddenIds(client: Client, path = SYMPTOM_LIST) {
  const { data } = await client.request<MethodItem[]>('GET', path);
  return data.filter(({ isHidden }) => isHidden).map(({ id }) => id);
}

async function insightNames(client: Client) {
  const { data } = await client.request<InsightGroup[]>('GET', '/insights');
  return data.map(({ name }) => name);
}

async function protection(client: Client) {
  const status = await client.request<{ protectionStatus: { status: { value: string } } }>(
    'GET',
    '/protection-status',
  );
  const plans = await client.request<ActionPlan[]>('GET', '/action-plans');
  return {
    isProtected: status.data.protectionStatus.status.value === 'PROTECTED',
    hasPlan: plans.data[0]?.label === 'Medication Affecting Birth Control',
  };
}

test.each([
  ['an interfering medicine', { medicationIds: [RIFAMPICIN] }, true],
  ['its name typed with a dose', { customMedications: ['rifampicin 300 mg'] }, true],
  ['its brand in a line with others', { customMedications: ['Panadol and Rifadin'] }, true],
  ['a harmless medicine', { medicationIds: [104], customMedications: ['Zinc'] }, false],
  [
    'a short course of one two months ago',
    { medicationIds: [APREPITANT], activityAt: '2026-01-10T02:00:00Z' },
    false,
  ],
])('status and plan after %s', async (_, log, isWeakened) => {
  expect(await server.request('POST', LOG_MEDICINE, log)).toMatchObject({ status: 200 });
  expect(await protection(server)).toEqual({ isProtected: !isWeakened, hasPlan: isWeakened });
});

test('deleting a medication log from the history restores the status', async () => {
  await server.request('POST', LOG_MEDICINE, { medicationIds: [RIFAMPICIN] });
  const { data } = await server.request<{ id: number }[]>('GET', '/activity-logs?q=rifamp');
  expect(data).toMatchObject([{ label: 'Medication', data: [{ name: 'Rifampicin' }] }]);
  await server.request('DELETE', `/activity-logs/${data[0]?.id}`);
  expect(await protection(server)).toEqual({ isProtected: true, hasPlan: false });
});

test('every symptom has insights, and a repeated id is logged once', async () => {
  const symptomIds = [...SYMPTOMS.map(({ id }) => id), 5];
  await server.request('POST', LOG_SYMPTOMS, { symptomIds });
  expect(await insightNames(server)).toEqual([
    ...SYMPTOMS.map(({ name }) => name),
    'Daily tips',
    // The topics that she chose in the set-up.
    'Contraception',
    'PMS',
  ]);
  expect((await server.request('GET', '/user-symptom-log?q=acne')).data).toHaveLength(1);
});

test("one user's logs and hidden icons do not reach another", async () => {
  const other = await server.signIn('ph@nolu.test');
  const insightsBefore = await insightNames(other);
  await server.request('PUT', VISIBILITY, {
    data: [{ contraceptiveMethodSymptomId: 2, isHidden: true }],
  });
  await server.request('POST', LOG_SYMPTOMS, { symptomIds: [5] });
  await server.request('POST', LOG_MEDICINE, { medicationIds: [RIFAMPICIN] });
  await other.request('PUT', VISIBILITY, {
    data: [{ contraceptiveMethodSymptomId: 2, isHidden: false }],
  });

  expect(await hiddenIds(server)).toEqual([2]);
  expect(await hiddenIds(server, SYMPTOM_LIST.replace('symptom', 'benefit'))).toEqual([]);
  expect(await hiddenIds(other)).toEqual([]);
  expect(await insightNames(other)).toEqual(insightsBefore);
  expect(await protection(other)).toEqual({ isProtected: true, hasPlan: false });
});

test.each<[string, Method, string, object]>([
  ['no symptom', 'POST', LOG_SYMPTOMS, { symptomIds: [] }],
  ['an unknown symptom', 'POST', LOG_SYMPTOMS, { symptomIds: [1, 999] }],
  ['a future day', 'POST', LOG_SYMPTOMS, { symptomIds: [1], activityAt: '2026-03-11T02:00:00Z' }],
  ['an unknown benefit', 'POST', '/user-benefit-log/mass-store', { benefitIds: [14] }],
  ['no medicine', 'POST', LOG_MEDICINE, { medicationIds: [], customMedications: [] }],
  ['a blank medicine', 'POST', LOG_MEDICINE, { customMedications: ['  '] }],
  ['a change without an id', 'PUT', VISIBILITY, { data: [{ isHidden: true }] }],
  ['an unknown plan', 'POST', '/user-action-plans', { params: { type: 'NONE' } }],
])('%s is refused', async (_, method, path, body) => {
  expect(await server.request(method, path, body)).toMatchObject({ status: 422 });
});
