import {
  AL_NEW_INJECTION,
  AL_PATCH_APPLIED,
  AL_PILL_TAKEN,
  AL_PLAN_B,
  AL_STARTED_NEW_PACK,
} from '#/constants/activityLogs';
import type { ContraceptiveMethodKey } from '#/constants/methods';
import { today } from '#/utils/dates';
import { type ActivityForm, choose, createForm, toLog } from './activityForm';

jest.useFakeTimers({ now: new Date(2026, 2, 20, 10) });

const unsure: ActivityForm = {
  ...createForm(today()),
  firstDay: { value: 3, label: 'Unsure' },
};

test.each<[string, ContraceptiveMethodKey, ActivityForm, object | undefined]>([
  [
    'a new pack of pills begins with its first pill',
    'THE_PILL',
    choose(unsure, AL_STARTED_NEW_PACK),
    { value: AL_PILL_TAKEN, isNewPack: true, isFirstDayPeriod: 3 },
  ],
  [
    'a new pack of patches begins with its first patch',
    'THE_PATCH',
    choose(unsure, AL_STARTED_NEW_PACK),
    { value: AL_PATCH_APPLIED, isNewPack: true },
  ],
  [
    'a method without packs has none to log',
    'CONDOMS',
    choose(unsure, AL_STARTED_NEW_PACK),
    undefined,
  ],
  [
    'deselecting New Pack drops its answers',
    'THE_PILL',
    choose(choose(unsure, AL_STARTED_NEW_PACK), AL_PILL_TAKEN),
    { value: AL_PILL_TAKEN, isNewPack: false, isFirstDayPeriod: null },
  ],
  [
    'an injection has the selected duration',
    'INJECTION',
    { ...choose(unsure, AL_NEW_INJECTION), duration: 3 },
    { value: AL_NEW_INJECTION, duration: 3 },
  ],
  [
    'how long something lasts goes with its mark',
    'INJECTION',
    choose({ ...choose(unsure, AL_NEW_INJECTION), duration: 3 }, AL_PLAN_B),
    { value: AL_PLAN_B, duration: 0 },
  ],
])('%s', (_, method, form, log) => {
  const result = toLog(form, today(), method);
  if (log) expect(result).toMatchObject(log);
  else expect(result).toBeUndefined();
});

test('a period is logged on the selected day, ignoring a time chosen earlier', () => {
  const form = choose(createForm('2026-03-08'), 'ACTIVITY_LOG_PERIOD_HEAVY');
  const { activityAt = '' } = toLog(form, '2026-03-08') ?? {};
  expect(new Date(activityAt).getDate()).toBe(8);
  expect(new Date(activityAt).getHours()).toBe(10);
});
