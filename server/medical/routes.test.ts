import type { MethodKey } from '#/constants/medicalServices';
import type {
  AnswerData,
  AppointmentDate,
  AppointmentTime,
  MedicalQuestionnaire,
  MedicalQuestionnaireResult,
} from '#/records/medical';
import type { WcOrder, WcOrderDetail } from '#/records/orders';
import type { User } from '#/records/users';
import { API_BASES } from '../http/api';
import { checkOut } from '../shop/checkouts';
import { checkouts } from '../shop/tables';
import { openServer, type TestServer } from '../testServer';
import { testUpload } from '../uploads/testUpload';
import { bookings, submissions } from './tables';

const PATH = '/users/medical-questionnaires';
const SLOT = '2026-03-21T01:00:00.000Z';

let server: TestServer;
afterEach(() => server.close());

type Answers = Record<string, AnswerData>;

/** A signed-in user who has uploaded her ID. */
async function userOf(name: string) {
  const client = await server.signIn(`${name}@nolu.test`);
  const url = `${API_BASES.questionnaire}${PATH}/upload`;
  const photo = await testUpload(server, { module: 'PHOTO_ID' }, { url, token: client.token });
  const user = {
    fullName: 'Mei Ling Tan',
    dateOfBirth: '1994-05-17',
    sex: 'Female',
    drugAllergies: 'Novocaine',
    photoIDType: 'NRIC',
    idNumber: 'S0000001I',
    photoIDURL: photo.data.url,
  };
  const [questionnaire, appointment] = [client.on('questionnaire'), client.on('appointment')];

  function submit(methodKey: string, answers: Answers = {}) {
    const entries = Object.entries({ PROFILE: { user }, ...answers });
    const data = Object.fromEntries(entries.map(([key, data]) => [key, { data, index: 1 }]));
    return questionnaire<Required<MedicalQuestionnaireResult>>('POST', PATH, { methodKey, data });
  }
  return {
    user,
    appointment,
    submit,
    submitted: async (methodKey: MethodKey = 'ACNE_TELECONSULTATION', answers?: Answers) =>
      (await submit(methodKey, answers)).data.medical.id,
    read: async (methodKey: MethodKey) =>
      (await questionnaire<MedicalQuestionnaire>('GET', `${PATH}?methodKey=${methodKey}`)).data,
    book: (userQuestionnaireId: unknown, startTime: string | null) =>
      appointment<{ checkoutURL: string }>('POST', '/bookings/appointments?platform=1', {
        userQuestionnaireId,
        startTime,
      }),
    async times(id: unknown, date = '2026-03-21') {
      const path = `/bookings/available-times?date=${date}&userQuestionnaireId=${id}`;
      const { data } = await appointment<AppointmentTime[]>('GET', path);
      return data.map(({ startTime }) => startTime);
    },
  };
}

/** Places the order of a checkout page, and returns the page that thanks her. */
async function checkOutAt(checkoutURL: string) {
  const url = `${checkoutURL}&jwt=${server.wpToken}`;
  const address = { address1: '5 Fern Road', city: 'Singapore', postcode: '100005' };
  const payload = { ...address, phone: '+65 6123 4567' };
  const { headers } = await server.inject({ url, method: 'POST', payload });
  return (await server.inject(String(headers.location))).body;
}

async function open(zone?: string) {
  server = await openServer('pill@nolu.test', { zone });
  return userOf('pill');
}

const withPack = (selectedOption: unknown, productId = 'levonorgestrel-1'): Answers => ({
  STATEMENT_BEST_APPLIES: { selectedOption },
  CHOOSE_PRODUCT_PACKAGE: { productId },
});

const CHOSEN_TEST: Answers = { CHOOSE_MEDICATION: { productId: 'sti-test-basic' } };

/** The products that an order can't do without. */
const CHOSEN: Answers = {
  ...CHOSEN_TEST,
  CHOOSE_PRODUCT_PACKAGE: { productId: 'levonorgestrel-1' },
  PREFERRED_BRAND: { productId: 'emergency-levonorgestrel' },
};

describe('questionnaires', () => {
  test("answers come back for their own user and service; her profile, for all of the user's services", async () => {
    const mei = await open();
    await mei.submit('ACNE_TELECONSULTATION', { SKIN_TYPE: { selectedOption: 'DRY' } });

    const { collectData } = await mei.read('ACNE_TELECONSULTATION');
    expect(collectData?.SKIN_TYPE).toEqual({ data: { selectedOption: 'DRY' }, index: 1 });
    const other = await mei.read('SEXUAL_HEALTH');
    expect(other.collectData).toEqual({});
    expect(other.wpAuthUser).toMatchObject({ ...mei.user, dateOfBirth: '17-05-1994' });

    const foreign = await (await userOf('patch')).read('ACNE_TELECONSULTATION');
    expect(foreign.collectData).toEqual({});
    expect(foreign.wpAuthUser?.photoIDURL).toBeUndefined();
  });

  test('her settings and all services share one profile, in which the latest change holds', async () => {
    const mei = await open();
    const profile = async () => (await mei.read('ACNE_TELECONSULTATION')).wpAuthUser;
    const main = (await server.signIn('pill@nolu.test')).on('main');
    const settings = async () => (await main<User>('POST', '/auth', {})).data;
    const confirm = (changes: object) =>
      mei.submit('SEXUAL_HEALTH', { PROFILE: { user: { ...mei.user, ...changes } } });

    await confirm({ drugAllergies: 'Aspirin', fullName: 'Mei Lim' });
    expect(await profile()).toMatchObject({ drugAllergies: 'Aspirin', fullName: 'Mei Lim' });
    expect(await settings()).toMatchObject({ drugAllergies: 'Aspirin', lastName: 'Lim' });

    await main('PUT', '/user/me', { drugAllergies: 'Aspirin, penicillin', photoIDNumber: '' });
    expect(await profile()).toMatchObject({ drugAllergies: 'Aspirin, penicillin', idNumber: '' });

    await confirm({ drugAllergies: '', hasDrugAllergies: false });
    expect((await profile())?.drugAllergies).toBe('No');
    expect((await confirm({ drugAllergies: ' ', hasDrugAllergies: true })).status).toBe(422);
  });

  test.each<[MethodKey, string[]]>([
    ['BIRTH_CONTROL_REFILL', ['CHOOSE_MEDICATION', 'CHOOSE_PRODUCT_PACKAGE']],
    ['BIRTH_CONTROL_REQUEST', ['CHOOSE_MEDICATION', 'CHOOSE_PRODUCT_PACKAGE']],
    ['BIRTH_CONTROL_TELECONSULTATION', []],
    ['ACNE_TELECONSULTATION', ['SKINCARE_GOALS', 'SKIN_TYPE']],
    ['MENSTRUAL_HEALTH', []],
    ['STI_TELECONSULTATION', []],
    ['STI_TESTING', ['SAMPLE_COLLECTION_LOCATION', 'CHOOSE_MEDICATION']],
    ['SEXUAL_HEALTH', []],
    ['EMERGENCY_CONTRACEPTION', ['PREFERRED_BRAND', 'PURCHASE_PREGNANCY_TEST']],
    ['HAIR_LOSS_TELECONSULTATION', ['IMPORTANT_TREATING_HAIR_LOSS']],
  ])('months later %s starts with nothing but %j', async (methodKey, kept) => {
    const mei = await open();
    const { questionnaires = [] } = await mei.read(methodKey);
    const keys = questionnaires.flatMap(({ key, questions }) => (questions && key) || []);
    const { status } = await mei.submit(methodKey, {
      ...Object.fromEntries(keys.map((key) => [key, { selectedOption: 'NO', ...CHOSEN[key] }])),
      PROFILE: { user: mei.user },
    });
    expect(status).toBe(200);

    await server.desk('clock', { now: '2026-12-20T02:00:00Z' });
    const { collectData = {} } = await (await userOf('pill')).read(methodKey);
    expect(Object.keys(collectData).sort()).toEqual([...kept].sort());
  });

  test.each<[string, MethodKey, Answers, boolean, number | null, number]>([
    ['the same again', 'BIRTH_CONTROL_REFILL', withPack(1), false, 5, 29],
    [
      'a change in health',
      'BIRTH_CONTROL_REFILL',
      { ...withPack(1), MEDICAL_HISTORY: { selectedOption: 'YES' } },
      true,
      30,
      29,
    ],
    [
      'other medical history',
      'BIRTH_CONTROL_REFILL',
      { ...withPack(1), OTHER_MEDICAL_HISTORY: { selectedOption: 'YES' } },
      true,
      30,
      29,
    ],
    [
      'high blood pressure',
      'BIRTH_CONTROL_REFILL',
      { ...withPack(1), HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: { selectedBlood: 'HIGH' } },
      true,
      30,
      29,
    ],
    ['another medicine', 'BIRTH_CONTROL_REFILL', withPack(2, 'gestodene-1'), true, 30, 30],
    ['advice on a switch', 'BIRTH_CONTROL_REFILL', withPack(3), true, 5, 0],
    ['side effects', 'BIRTH_CONTROL_REFILL', withPack(4), true, 5, 0],
    ['a chosen pack', 'BIRTH_CONTROL_REQUEST', withPack(1, 'patch-3'), true, 30, 177],
    ['a pack left over from another branch', 'BIRTH_CONTROL_REQUEST', withPack(2), true, 30, 0],
    ['a consultation', 'BIRTH_CONTROL_TELECONSULTATION', {}, true, 10, 20],
    [
      'a test',
      'STI_TESTING',
      { CHOOSE_MEDICATION: { productId: 'sti-test-basic' } },
      true,
      null,
      49,
    ],
  ])('%s (%s)', async (_, methodKey, answers, booking, slotTime, total) => {
    const mei = await open();
    const { data } = await mei.submit(methodKey, answers);
    expect(data).toMatchObject({ booking, slotTime });

    expect((await mei.book(data.medical.id, null)).status).toBe(booking ? 422 : 200);
    if (booking) await mei.book(data.medical.id, SLOT);
    const [bill] = await server.store.read().db.select().from(checkouts);
    expect(bill?.items.reduce((sum, { price }) => sum + price, bill.shippingFee)).toBe(total);
  });

  test.each([
    ['the day before she is 35', '1991-03-21', false],
    ['once she is 35', '1991-03-20', true],
  ])("a smoker's refill %s", async (_, dateOfBirth, booking) => {
    const mei = await open();
    const { data } = await mei.submit('BIRTH_CONTROL_REFILL', {
      ...withPack(1),
      PROFILE: { user: { ...mei.user, dateOfBirth } },
      DO_SMOKE: { selectedOption: 'YES', selectedSmoke: 'FROM_15' },
    });
    expect(data.booking).toBe(booking);
  });

  test('a prescription needs a check-in after a year, and is then renewed', async () => {
    await open();
    await server.desk('clock', { now: '2027-01-20T02:00:00Z' });
    const mei = await userOf('pill');
    const { data } = await mei.submit('BIRTH_CONTROL_REFILL', withPack(1));
    expect(data).toMatchObject({ booking: true, slotTime: 5 });

    await mei.book(data.medical.id, '2027-01-21T01:00:00Z');
    await server.store.write(async (context) => {
      const { id, accountId } = { ...(await context.db.select().from(checkouts).get()) };
      await checkOut(
        context,
        { accountId: Number(accountId), checkoutId: Number(id), offers: [] },
        {},
        {},
      );
    });
    expect((await mei.submit('BIRTH_CONTROL_REFILL', withPack(1))).data.booking).toBe(false);
  });

  test('a refill needs a call, too, while the one about her first order is still to come', async () => {
    server = await openServer('patch@nolu.test');
    const chloe = await userOf('patch');
    const first = await chloe.submitted('BIRTH_CONTROL_REQUEST', withPack(1));
    await checkOutAt((await chloe.book(first, SLOT)).data.checkoutURL);
    const refill = async () => (await chloe.submit('BIRTH_CONTROL_REFILL', withPack(1))).data;
    expect(await refill()).toMatchObject({ booking: true, slotTime: 30 });
    await server.desk('clock', { now: '2026-03-21T02:00:00Z' });
    expect(await refill()).toMatchObject({ booking: false });
  });

  test('bad submissions are refused and not stored', async () => {
    const mei = await open();
    const chloe = await userOf('patch');
    const nested = JSON.parse(`${'{"a":'.repeat(50)}1${'}'.repeat(50)}`);
    const acne = (answers: Answers) => mei.submit('ACNE_TELECONSULTATION', answers);

    const responses = {
      unknownService: await mei.submit('toString'),
      foreignKey: await acne({ DO_SMOKE: {} }),
      noProfile: await acne({ PROFILE: {} }),
      foreignPhoto: await acne({ PROFILE: { user: chloe.user } }),
      tooLong: await acne({ SKIN_TYPE: { text: 'a'.repeat(60_000) } }),
      tooDeep: await acne({ SKIN_TYPE: nested }),
      unknownPack: await mei.submit('BIRTH_CONTROL_REFILL', withPack(1, 'other')),
      nothingToRefill: await chloe.submit('BIRTH_CONTROL_REFILL', withPack(1)),
    };
    expect(responses).toMatchObject({
      unknownService: { status: 422 },
      foreignKey: { status: 422 },
      noProfile: { status: 422 },
      foreignPhoto: { status: 404 },
      tooLong: { status: 413 },
      tooDeep: { status: 422 },
      unknownPack: { status: 422 },
      nothingToRefill: { status: 422 },
    });
    expect(await server.store.read().db.$count(submissions)).toBe(0);
  });
});

describe('booking', () => {
  test('of two users who book one slot at once, one gets it', async () => {
    const mei = await open();
    const chloe = await userOf('patch');
    const [first, second] = [await mei.submitted(), await chloe.submitted()];
    expect(await mei.times(first)).toContain(SLOT);

    const responses = await Promise.all([mei.book(first, SLOT), chloe.book(second, SLOT)]);
    const statuses = responses.map(({ status }) => status);
    expect([...statuses].sort()).toEqual([200, 422]);
    const offered = await Promise.all([mei.times(first), chloe.times(second)]);
    expect(offered.map((times) => times.includes(SLOT))).toEqual(
      statuses.map((status) => status === 200),
    );
  });

  test('she can book the slot of a checkout that she has left, until it is checked out', async () => {
    const mei = await open();
    await mei.book(await mei.submitted(), SLOT);
    const second = await mei.submitted();
    const { status, data } = await mei.book(second, SLOT);
    expect(status).toBe(200);
    expect(await server.store.read().db.$count(bookings)).toBe(1);

    await checkOutAt(data.checkoutURL);
    expect((await mei.book(await mei.submitted(), SLOT)).status).toBe(422);
    // She can't take a pharmacist's call during the doctor's.
    expect(await mei.times(await mei.submitted('BIRTH_CONTROL_REQUEST'))).not.toContain(SLOT);
  });

  test('of two calls that she books for one time, only the later can be ordered', async () => {
    const mei = await open();
    const doctor = await mei.book(await mei.submitted(), SLOT);
    const pharmacist = await mei.book(await mei.submitted('BIRTH_CONTROL_REQUEST'), SLOT);
    const checkout = await server.inject(`${doctor.data.checkoutURL}&jwt=${server.wpToken}`);
    expect(checkout.body).toContain('may have been released');
    expect(await checkOutAt(pharmacist.data.checkoutURL)).toContain('Phone call from a pharmacist');
  });

  test.each<[MethodKey, Answers, string, string, string[]]>([
    [
      'ACNE_TELECONSULTATION',
      {},
      'Video call with a doctor',
      'We text the link for the call to +65 6123 4567',
      [],
    ],
    [
      'BIRTH_CONTROL_REQUEST',
      withPack(1),
      'Phone call from a pharmacist',
      'The pharmacist calls +65 6123 4567',
      ['On its way', 'Delivered'],
    ],
    [
      'STI_TESTING',
      {
        ...CHOSEN_TEST,
        SAMPLE_COLLECTION_LOCATION: {
          selectedOption: { value: 'AT_A_PARTNER_CLINIC' },
          clinic: { name: 'Rain Tree Clinic' },
        },
      },
      'Sample collection',
      'Please come to Rain Tree Clinic',
      ['Results'],
    ],
    [
      'STI_TESTING',
      {
        ...CHOSEN_TEST,
        SAMPLE_COLLECTION_LOCATION: {
          selectedOption: { value: 'A_PLACE_OF_MY_CHOICE' },
          address: '1 Fern Road',
          unitNumber: '#02-11',
          postalCode: '123456',
        },
      },
      'Sample collection',
      'A nurse comes to 1 Fern Road, #02-11, 123456.',
      ['Results'],
    ],
  ])(
    'the order of %s says when its appointment is and how it reaches her',
    async (methodKey, answers, title, note, laterSteps) => {
      const mei = await open('America/New_York');
      const { data } = await mei.book(await mei.submitted(methodKey, answers), SLOT);
      const checkout = await server.inject(`${data.checkoutURL}&jwt=${server.wpToken}`);
      expect(checkout.body.includes('sample is collected')).toBe(methodKey === 'STI_TESTING');
      const thanks = await checkOutAt(data.checkoutURL);
      expect(thanks).toContain(`${title}: Fri 20 Mar, 9:00 PM to `);
      expect(thanks).toContain(note);

      const [row] = (await server.request<WcOrder[]>('GET', '/wp-json/wc/orders')).data;
      expect(row?.appointment).toMatchObject({ title, startTime: SLOT });
      const order = await server.request<WcOrderDetail>('GET', `/wp-json/wc/orders/${row?.id}`);
      expect(order.data.appointment?.notes[0]).toContain(note);
      expect(order.data.statusTracking?.map(({ label }) => label)).toEqual([
        'Order received',
        title,
        ...laterSteps,
      ]);
    },
  );

  test('booking again keeps one checkout and frees the earlier slot', async () => {
    const mei = await open();
    const id = await mei.submitted();
    const { data } = await mei.book(id, SLOT);

    expect((await mei.book(id, SLOT)).data).toEqual(data);
    expect((await mei.book(id, '2026-03-21T02:00:00Z')).data).toEqual(data);
    expect(await server.store.read().db.$count(bookings)).toBe(1);
    expect(await mei.times(await mei.submitted())).toContain(SLOT);
  });

  test.each([
    ['is held for ten minutes', '20T02:09', false, 422, false],
    ['is released after ten minutes', '20T02:11', false, 200, true],
    ['is never released once it is checked out', '20T02:11', true, 422, false],
    ['that has passed can neither be booked nor checked out', '21T01:01', false, 422, true],
    ['that has passed keeps its order', '21T01:01', true, 422, false],
  ])('a slot %s', async (_, time, isCheckedOut, status, isGone) => {
    const mei = await open();
    const chloe = await userOf('patch');
    const [first, second] = [await mei.submitted(), await chloe.submitted()];
    const { data } = await mei.book(first, SLOT);
    if (isCheckedOut) await checkOutAt(data.checkoutURL);

    await server.desk('clock', { now: `2026-03-${time}:00Z` });
    expect((await chloe.book(second, SLOT)).status).toBe(status);
    const { body } = await server.inject(`${data.checkoutURL}&jwt=${server.wpToken}`);
    expect(body.includes('may have been released')).toBe(isGone);
  });

  test('only offered slots can be booked', async () => {
    const mei = await open();
    const id = await mei.submitted();
    const [past, atNight, between] = ['20T01:00', '21T18:00', '21T01:07'];
    for (const time of [past, atNight, between]) {
      expect((await mei.book(id, `2026-03-${time}:00Z`)).status).toBe(422);
    }
  });

  test('the dates include both ends, and the pharmacist is closed on Sundays', async () => {
    const mei = await open();
    const id = await mei.submitted('BIRTH_CONTROL_REQUEST');
    const { data } = await mei.appointment<AppointmentDate[]>(
      'GET',
      `/bookings/available-dates?startTime=2026-03-21&endTime=2026-03-23&userQuestionnaireId=${id}`,
    );
    expect(data).toEqual([
      { date: '2026-03-21', canBooking: true },
      { date: '2026-03-22', canBooking: false },
      { date: '2026-03-23', canBooking: true },
    ]);
  });

  // The clinic's last calls begin at 9:30 PM, so at 13:30 UTC.
  test.each([
    ['sex in the past 12 hours', 'PAST_12_HOURS', '20T02:00', '24T10:00'],
    ['the same, without ulipristal', 'PAST_12_HOURS', '20T02:00', '22T10:00', 'levonorgestrel'],
    ['sex 12 to 48 hours ago', 'BT_12_48_HOURS', '20T02:00', '22T13:30'],
    ['sex 2 to 4 days ago', 'BT_2_4_DAYS', '20T02:00', '20T13:30'],
    ['the same, with the page open since yesterday', 'BT_2_4_DAYS', '21T08:00', '22T13:30'],
    ['the same, with the page open for days', 'BT_2_4_DAYS', '23T08:00', undefined],
    ['no unprotected sex', 'DID_NOT', '20T02:00', '31T13:30'],
  ])(
    'the last call about an emergency pill: %s',
    async (_, selected, now, last, pill = 'ulipristal') => {
      const mei = await open();
      const id = await mei.submitted('EMERGENCY_CONTRACEPTION', {
        PREFERRED_BRAND: { productId: `emergency-${pill}` },
        LAST_UNPROTECTED_INTERCOURSE: { selected },
      });
      await server.desk('clock', { now: `2026-03-${now}:00Z` });
      const query = `startTime=2026-03-20&endTime=2026-03-31&userQuestionnaireId=${id}`;
      const { data } = await mei.appointment<AppointmentDate[]>(
        'GET',
        `/bookings/available-dates?${query}`,
      );
      const lastDay = data.findLast(({ canBooking }) => canBooking)?.date;
      const times = lastDay ? await mei.times(id, lastDay) : [];
      expect(times.at(-1)).toBe(last && `2026-03-${last}:00.000Z`);
      expect((await mei.book(id, '2026-03-31T13:30:00Z')).status).toBe(
        selected === 'DID_NOT' ? 200 : 422,
      );
    },
  );

  test("a day's slots are those of the user's time zone", async () => {
    const mei = await open('America/New_York');
    const times = await mei.times(await mei.submitted());
    expect([times[0], times.at(-1)]).toEqual([
      '2026-03-21T04:00:00.000Z',
      '2026-03-22T03:30:00.000Z',
    ]);
  });

  test('"no slot suits me" is remembered', async () => {
    const mei = await open();
    const path = `/bookings/dont-see-slot/${await mei.submitted()}`;
    expect((await mei.appointment('GET', path)).data).toEqual({ isSentDontSeeSlot: false });
    await mei.appointment('POST', path, {});
    expect((await mei.appointment('GET', path)).data).toEqual({ isSentDontSeeSlot: true });
  });

  test("another user's submission is not found", async () => {
    const id = await (await open()).submitted();
    const { appointment, book } = await userOf('patch');
    const query = `date=2026-03-21&startTime=2026-03-21&endTime=2026-03-22&userQuestionnaireId=${id}`;
    const responses = await Promise.all([
      appointment('GET', `/bookings/available-dates?${query}`),
      appointment('GET', `/bookings/available-times?${query}`),
      appointment('GET', `/bookings/dont-see-slot/${id}`),
      appointment('POST', `/bookings/dont-see-slot/${id}`, {}),
      book(id, SLOT),
    ]);
    expect(responses.map(({ status }) => status)).toEqual([404, 404, 404, 404, 404]);
  });
});
