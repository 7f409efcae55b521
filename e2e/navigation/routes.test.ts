import type { Page } from '@playwright/test';
import { NAVIGATORS, type ParamsOf, type RouteName } from '../../src/routing/routes';
import { expect, test } from '../test';
import { screensIn } from './routeTable';
import { openRoute, startAs } from './steps';

type NeedsParams<Name extends RouteName> =
  undefined extends ParamsOf<Name> ? never : object extends ParamsOf<Name> ? never : Name;
type Params = { [Name in RouteName as NeedsParams<Name>]: ParamsOf<Name> } & {
  [Name in RouteName]?: ParamsOf<Name>;
};

const WEB_PAGE = { url: '/site/students-at-nolu' };
const SERVICE = { id: 1, title: 'Dietitian' };

/** A new route with a required parameter doesn't compile until it is listed here. */
const PARAMS: Params = {
  SCREEN_TELEHEALTH_PRODUCT: { productKey: 'sg-hiv-test' },
  SCREEN_STI_INTIMATE_CARE_PRODUCT: { productKey: 'sg-intimate-wash' },
  SCREEN_TELEHEALTH_ORDER_STATUS: { orderNumber: 1 },
  SCREEN_TELEHEALTH_ORDER_DETAILS: { orderNumber: 1 },
  SCREEN_MDQ_SORRY: { methodKey: 'STI_TESTING' },
  SCREEN_MDQ_WEBVIEW: WEB_PAGE,
  SCREEN_DC_WEBVIEW: WEB_PAGE,
  SCREEN_DC_CHECKOUT: { selectedPackage: { id: 2, products: [{ id: 2 }] } },
  SCREEN_BC_REMINDER_LANDING: { notificationId: 34 },
  SCREEN_BC_REMINDER_THANK: { type: 'PERFECT' },
  SCREEN_HELP_CENTRE_QUESTION: { questionAnswerPair: { question: 'Is it free?', answer: 'Yes.' } },
  SCREEN_ACTION_PLAN: { value: 'MISSED_PILL' },
  SCREEN_TOPIC_DETAIL: { topicId: 1 },
  SCREEN_GROUP_DETAIL: { groupId: 1 },
  SCREEN_COMMUNITY_NEW_TOPIC: { group: { id: 1, icon: '' } },
  SCREEN_EDIT_CYCLE: { cycleId: 1 },
  SCREEN_NFW_GET_CARE_CATEGORY: { categoryId: 3 },
  SCREEN_NFW_GET_CARE_SERVICE_DETAILS: { serviceData: SERVICE, categoryData: SERVICE },
  SCREEN_NFW_INSIGHT_DETAILS: { insightId: 101 },
};

/** These save the answers before them, or follow that: the set-up and employer tests reach them. */
const AFTER_ANSWERS: RouteName[] = ['SCREEN_QUESTIONNAIRE_FINISH', 'SCREEN_NFW_CARE_TEAM'];

const remaining = new Set(screensIn('STACK_ROOT').filter((name) => !AFTER_ANSWERS.includes(name)));
/** Returns those of the screens that no earlier group has. */
const take = (names: readonly RouteName[]) => names.filter((name) => remaining.delete(name));
const takeNamed = (pattern: RegExp) => take([...remaining].filter((name) => pattern.test(name)));

const SIGNED_OUT = take(screensIn('STACK_AUTH'));
const BY_ACCOUNT: [title: string, account: string, screens: RouteName[]][] = [
  ['consent', 'new', take(['SCREEN_CONSENT'])],
  ['the set-up', 'invited', take(screensIn('STACK_PERIOD_INTRODUCTION'))],
  ['the onboarding', 'newhire', take(NAVIGATORS.STACK_NFW_QUESTIONNAIRE)],
  ['the employer edition', 'employee', takeNamed(/_NFW_/)],
  ['joining', 'both', take(['SCREEN_TELEHEALTH_INTRODUCTION'])],
  ['the demo', 'demo', takeNamed(/_DEMO_/)],
  ['the medical services', 'pill', take(screensIn('STACK_MEDICAL_QUESTIONNAIRES'))],
  // With the rest, so that a new route is opened too.
  ['all other features', 'pill', [...remaining]],
];

/** A frame's page has its own heading, and one sample page has a greeting below its title. */
const OTHER_HEADINGS = /_WEBVIEW$|^SCREEN_TELEHEALTH_APPOINTMENTS$/;

async function openAll(page: Page, screens: RouteName[]) {
  test.slow();
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  page.on('console', (message) => {
    if (message.text().includes('Content Security Policy')) errors.push(message.text());
  });
  const mainHeading = page.getByRole('heading', { level: 1 });
  for (const name of screens) {
    await openRoute(page, name, PARAMS[name]);
    if (!OTHER_HEADINGS.test(name)) await expect(mainHeading, name).toHaveCount(1);
  }
  expect(errors).toEqual([]);
}

test('every signed-out screen opens', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
  await openAll(page, SIGNED_OUT);
});

for (const [title, account, screens] of BY_ACCOUNT) {
  test(`every screen of ${title} opens`, async ({ page }) => {
    await startAs(page, account);
    await openAll(page, screens);
  });
}
