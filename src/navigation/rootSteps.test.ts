import type { User } from '#/records/users';
import { createStore } from '#/store';
import { NOBODY } from '#/store/entities/users/auth';
import { getRootSteps, type RootStep } from './rootSteps';

const settled = { isActive: true, isConsentAccepted: true, userAnswer: {} };
const employee = { isActive: true, roles: ['user', 'employee'] };
const nobody = createStore().getState();

type Case = [
  string,
  Partial<User>,
  { token?: string; forceShowScreen?: string; isNfwIntroduction?: boolean },
  RootStep[],
];

test.each<Case>([
  ['nobody', {}, { token: '' }, ['STACK_AUTH']],
  ['a settled user', settled, {}, ['STACK_MAIN']],
  ['a settled user whose token is still to come', settled, { token: '' }, ['STACK_AUTH']],
  ['an account that is not active', { ...settled, isActive: false }, {}, ['STACK_AUTH']],
  ['a new user', { isActive: true }, {}, ['SCREEN_CONSENT', 'STACK_QUESTIONNAIRE']],
  [
    'a user with a profile to complete',
    { ...settled, needUpdateProfile: true },
    {},
    ['STACK_AUTH'],
  ],
  [
    'a temporary password',
    { ...settled, needChangeNewPassword: true },
    {},
    ['SCREEN_SET_NEW_PASSWORD'],
  ],
  [
    'a new period tracker',
    { ...settled, showPeriodOnboarding: true },
    {},
    ['STACK_PERIOD_INTRODUCTION'],
  ],
  [
    'a student with a programme to answer',
    { isActive: true },
    { forceShowScreen: 'SCREEN_X' },
    ['STACK_STUDENT_ADVERTISING', 'SCREEN_CONSENT', 'STACK_QUESTIONNAIRE'],
  ],
  ['a settled employee', employee, {}, ['STACK_MAIN']],
  ['a new employee', { ...employee, showOnboarding: true }, {}, ['STACK_NFW_QUESTIONNAIRE']],
  [
    'an employee who is to meet her care team',
    employee,
    { isNfwIntroduction: true },
    ['SCREEN_NFW_CARE_TEAM'],
  ],
])(
  '%s',
  (_, user, { token = 'token', forceShowScreen = null, isNfwIntroduction = false }, steps) => {
    const state = {
      ...nobody,
      auth: { ...nobody.auth, token, currentUser: { ...NOBODY, ...user } },
      ui: { ...nobody.ui, forceShowScreen },
      questionnaires: { ...nobody.questionnaires, isNfwIntroduction },
    };
    expect(getRootSteps(state)).toEqual(steps);
  },
);
