import type { PeriodAnswers } from '#/records/users';
import {
  questionnairesReducer,
  setPeriodAnswers,
  startQuestionnaire,
} from '#/store/entities/questionnaires/questionnaires';
import { type MethodRoute, nextRoute, type QuestionRoute, stepAt } from './flow';

type Flow = Parameters<typeof startQuestionnaire>[0];

const NAMES: Record<Exclude<QuestionRoute, MethodRoute>, string> = {
  SCREEN_QUESTIONNAIRE_1: 'purposes',
  SCREEN_QUESTIONNAIRE_TRACKING: 'trackers',
  SCREEN_QUESTIONNAIRE_3: 'method',
  SCREEN_QUESTIONNAIRE_6: 'insights',
  SCREEN_LAST_PERIOD_QUESTIONNAIRE: 'last period',
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: 'cycle',
  SCREEN_DAYS_PERIOD_LAST: 'days',
  SCREEN_QUESTIONNAIRE_FINISH: 'finish',
};

function nameOf(route: QuestionRoute, methodKey: string) {
  switch (route) {
    case 'SCREEN_QUESTIONNAIRE_4':
    case 'SCREEN_QUESTIONNAIRE_5':
    case 'SCREEN_QUESTIONNAIRE_5_A':
      return stepAt(route, methodKey).step?.asks ?? 'insights';
    default:
      return NAMES[route];
  }
}

/** Follows the flow from a question to the end and returns the questions asked. */
function walk(from: QuestionRoute, flow: Flow, periods: PeriodAnswers = {}) {
  const questionnaire = questionnairesReducer(
    questionnairesReducer(undefined, startQuestionnaire(flow)),
    setPeriodAnswers(periods),
  );
  const asked: string[] = [];
  let route: QuestionRoute | undefined = from;
  while (route) {
    asked.push(nameOf(route, questionnaire.postData.contraceptiveMethodKey));
    route = nextRoute(route, questionnaire);
  }
  return asked.join(' > ');
}

const purposes = 'SCREEN_QUESTIONNAIRE_1';
const trackers = 'SCREEN_QUESTIONNAIRE_TRACKING';
const method = 'SCREEN_QUESTIONNAIRE_3';
const usage = 'SCREEN_QUESTIONNAIRE_4';
const lastPeriod = 'SCREEN_LAST_PERIOD_QUESTIONNAIRE';

const uses = (contraceptiveMethodKey: string) => ({ answers: { contraceptiveMethodKey } });
const notSure = { averageCycle: null, duration: null };

test.each([
  ['THE_PILL', 'method > pattern > packStart > time > insights > finish'],
  ['THE_PATCH', 'method > pattern > packStart > time > insights > finish'],
  ['THE_RING', 'method > pattern > packStart > time > insights > finish'],
  ['MINI_PILL', 'method > packStart > time > insights > finish'],
  ['IUD', 'method > lifespan > insertion > insights > finish'],
  ['INJECTION', 'method > lifespan > insertion > insights > finish'],
  ['IMPLANT', 'method > lifespan > insertion > insights > finish'],
  ['CONDOMS', 'method > insights > finish'],
  ['DIAPHRAGM', 'method > insights > finish'],
  ['WITHDRAWAL', 'method > insights > finish'],
  ['RHYTHM_METHOD', 'method > insights > finish'],
  ['NONE', 'method > insights > finish'],
])('%s: %s', (key, flow) => {
  expect(walk(method, uses(key))).toBe(flow);
});

const wantsTracking = { purpose: ['CONTRACEPTIVE', 'REMINDER'] };
const periodsAlone = { contraceptiveMethodKey: 'PERIOD_TRACKER' };
const iud = { contraceptiveMethodKey: 'IUD' };

test.each<[string, string, Parameters<typeof walk>]>([
  [
    'a new user tracking contraception',
    'purposes > trackers > method > lifespan > insertion > insights > finish',
    [purposes, { answers: { ...wantsTracking, ...iud } }],
  ],
  [
    'a new user tracking periods',
    'purposes > trackers > last period > cycle > days > insights > finish',
    [purposes, { answers: { ...wantsTracking, ...periodsAlone } }],
  ],
  [
    'the same, with an unknown cycle length',
    'trackers > last period > cycle > insights > finish',
    [trackers, { answers: periodsAlone }, notSure],
  ],
  [
    'a new user tracking both',
    'trackers > method > lifespan > insertion > insights > last period > cycle > days > finish',
    [trackers, { isCombinationTracking: true, answers: iud }],
  ],
  [
    'the same, with an unknown cycle length',
    'trackers > method > lifespan > insertion > insights > last period > cycle > finish',
    [trackers, { isCombinationTracking: true, answers: iud }, notSure],
  ],
  [
    'a new user with another purpose',
    'purposes > method > insights > finish',
    [purposes, { answers: { purpose: ['COMMUNITY'], contraceptiveMethodKey: 'NONE' } }],
  ],
  [
    'a demo account that tracks',
    'purposes > finish',
    [purposes, { answers: { ...wantsTracking, contraceptiveMethodKey: 'NONE', autofill: true } }],
  ],
  [
    'the period introduction',
    'last period > cycle > days > finish',
    [lastPeriod, { isPeriodIntroduction: true, answers: periodsAlone }],
  ],
  [
    'periods added later',
    'last period > cycle > days > finish',
    [lastPeriod, { isChangeTracking: true, answers: periodsAlone }],
  ],
  [
    'a method added to period tracking',
    'method > lifespan > insertion > insights > finish',
    [method, { isChangeTracking: true, answers: { ...iud, keepBoth: true } }],
  ],
  [
    'another method, saved with the insights',
    'method > lifespan > insertion > insights',
    [method, { changeMethodStatus: 'CHANGE_METHOD_START', answers: iud }],
  ],
  [
    'another use of the same method',
    'pattern > packStart > time > insights',
    [
      usage,
      {
        changeMethodStatus: 'CHANGE_METHOD_START',
        answers: { contraceptiveMethodKey: 'THE_PILL' },
      },
    ],
  ],
])('%s: %s', (_, flow, steps) => {
  expect(walk(...steps)).toBe(flow);
});
