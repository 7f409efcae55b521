import type { Page } from '@playwright/test';
import { signIn, submitSignIn } from '../signIn';
import { expect, test } from '../test';

/** Saved without its space, and she can sign in with what she typed. */
const PASSWORD = 'Abc de1!';

async function fillSignUpForm(page: Page) {
  await page.getByRole('textbox', { name: 'First Name' }).fill('Ann');
  await page.getByRole('textbox', { name: 'Last Name' }).fill('Lee');
  await page.getByRole('button', { name: /^Date of Birth/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('combobox', { name: 'Country' }).selectOption('Singapore');
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill(PASSWORD);
  await page.getByRole('textbox', { name: 'Confirm Password' }).fill(PASSWORD);
}

test('a new user goes from onboarding through sign-up to consent', async ({ page, desk }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('textbox', { name: 'Email Address' }).fill('ann @nolu.test');
  await page.getByRole('button', { name: 'Continue with Email' }).click();
  await page.getByRole('button', { name: 'Sign up with Email' }).click();

  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await expect(page.getByText("First name can't be blank").last()).toBeVisible();
  await fillSignUpForm(page);
  await desk.fault({ path: '/auth/check', delayMs: 500 });
  await page.getByRole('button', { name: 'Sign Up' }).dblclick();
  await expect(page.getByText('Registration Complete')).toBeVisible();
  expect(await desk.sent('POST /auth/register')).toHaveLength(1);

  const opening = page.context().waitForEvent('page');
  await page.getByRole('link', { name: 'dev desk' }).click();
  const mailPage = await opening;
  const mail = mailPage.getByRole('listitem').filter({ hasText: 'to ann@nolu.test' });
  await mail.getByRole('link').click();
  await expect(mailPage.getByRole('heading')).toHaveText('Your email address is confirmed');

  await page.getByRole('button', { name: 'Back to Login' }).click();
  await expect(page.getByRole('textbox', { name: 'Email Address' })).toHaveValue('ann@nolu.test');
  await submitSignIn(page, 'ann@nolu.test', PASSWORD);
  const next = page.getByRole('button', { name: 'Continue' });
  for (const consent of ['Terms of Use', 'notifications', 'healthcare services']) {
    await expect(next).toBeDisabled();
    await page.getByRole('checkbox', { name: consent }).click();
  }
  await next.click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect
    .poll(async () => (await desk.calls()).flatMap(({ args }) => args))
    .toContain('User_Consent_Accepted');
});

test('who does not consent can log out', async ({ page, desk }) => {
  await signIn(page, 'new@nolu.test');
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(page.getByText('Welcome to Nolu').first()).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  expect(await desk.sent('POST /auth/logout')).toMatchObject([{ status: 200 }]);
});

test('the sign-up form says which passwords count and accepts no birth date of this year', async ({
  page,
}) => {
  await page.goto('/signup');
  const password = page.getByRole('textbox', { name: 'Password', exact: true });
  await expect(password).toHaveAccessibleDescription(
    /a number and a symbol. Allowed symbols: ! @ # \$ % \^ & \* \( \) _ \+$/,
  );
  await expect(password).toHaveAttribute('passwordrules', /required: \[!@#\$%\^&\*\(\)_\+\];$/);

  await page.getByRole('button', { name: /^Date of Birth/ }).click();
  await page.getByRole('slider', { name: 'Year' }).press('End');
  await expect(page.getByRole('slider', { name: 'Year' })).toHaveAttribute(
    'aria-valuetext',
    '2018',
  );
});

test('a sign-up that seemed to fail can be corrected', async ({ page, desk }) => {
  await page.goto('/signup');
  await fillSignUpForm(page);
  const email = page.getByRole('textbox', { name: 'Email Address' });
  await email.fill('ann@nolu.test');
  await page.getByRole('checkbox').click();
  await desk.fault({ path: '/auth/register', losesResponse: true, times: 3 });
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await expect(page.getByText(/went wrong/)).toBeVisible();
  await page.getByRole('textbox', { name: 'First Name' }).fill('Anna');
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await expect(page.getByText('Registration Complete')).toBeVisible();
});

test('an employee who tries to sign up is sent to the employer edition', async ({ page, desk }) => {
  await page.goto('/signup');
  await page.getByRole('textbox', { name: 'Email Address' }).fill('employee@nolu.test');
  await fillSignUpForm(page);
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Sign Up' }).click();
  await page.getByRole('button', { name: 'Nolu for Work' }).click();
  await expect(page.getByText('Please sign in to access Nolu for Work.')).toBeVisible();
  expect(await desk.requestNames()).not.toContain('POST /auth/register');
});

test('a legal text that fails to load can be retried, and the form is kept', async ({ page }) => {
  await page.goto('/signup');
  const firstName = page.getByRole('textbox', { name: 'First Name' });
  await firstName.fill('Ann');
  await page.route('**/termsOfUse*', (route) => route.abort());
  await page.getByRole('link', { name: 'Terms of Use' }).click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor();

  await page.unrouteAll();
  await tryAgain.click();
  await expect(page.getByRole('heading', { name: '1. INTRODUCTION' })).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(firstName).toHaveValue('Ann');
});
