import type { Page } from '@playwright/test';
import type { MedicalQuestionnaireSubmission } from '#/records/medical';
import { openSignedIn } from '../signIn';
import { button, choosePhoto, press } from '../steps';
import { type Desk, expect } from '../test';

export const SUBMISSION = 'POST /users/medical-questionnaires';

export const heading = (page: Page, name: string) => page.getByRole('heading', { name }).first();
export const field = (page: Page, name: string) => page.getByRole('textbox', { name });

export const select = (page: Page, name: string, label: string) =>
  page.getByRole('combobox', { name }).selectOption({ label });

/** Signs in and presses "Get Started" on a product's page. */
export async function openService(page: Page, user: string, product: string) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openSignedIn(page, `${user}@nolu.test`, `/telehealthProduct/sg-${product}`);
  await page.getByRole('button', { name: 'Get Started' }).click();
}

/** Goes from the start page to the profile, and fills in what the seeds lack. */
export async function fillProfile(page: Page, sex = 'Female') {
  await press(page, 'Start');
  await select(page, 'Sex', sex);
  await select(page, 'Drug Allergies', 'No');
  await select(page, 'Photo ID Type', 'NRIC');
  await field(page, 'ID Number').fill('S0000001I');
  await choosePhoto(page, () => press(page, 'Upload New ID', 'Photo library'));
  await expect(button(page, 'View Photo ID')).toBeEnabled();
}

/** Opens a service up to the filled-in page that asks who she is. */
export async function openProfile(page: Page, user: string, product: string, sex?: string) {
  await openService(page, user, product);
  await fillProfile(page, sex);
}

/** Opens a service up to its first question. */
export async function openQuestions(page: Page, user: string, product: string) {
  await openProfile(page, user, product);
  await answer(page, ['confirm your information']);
}

/** A button's name, or something else to do on the page. */
type Action = string | ((page: Page) => Promise<unknown>);

/** Part of a question's text, then how it is answered. */
export type Answer = [question: string, ...actions: Action[]];

export const type = (name: string, text: string) => (page: Page) => field(page, name).fill(text);

export const pick = (name: string, label: string) => (page: Page) => select(page, name, label);

export const tap = (role: 'radio' | 'checkbox' | 'button', name: string) => (page: Page) =>
  page.getByRole(role, { name }).first().click();

export const under = (group: string, name: string) => (page: Page) =>
  page.getByRole('group', { name: group }).getByRole('button', { name, exact: true }).click();

export const nextButton = (page: Page) => page.getByRole('button', { name: /^(Next|Submit)$/ });

/** Answers each question and goes on. */
export async function answer(page: Page, ...answers: Answer[]) {
  for (const [question, ...actions] of answers) {
    await expect(heading(page, question)).toBeVisible();
    for (const action of actions) {
      await (typeof action === 'string' ? press(page, action) : action(page));
    }
    await nextButton(page).click();
  }
}

export const slots = (page: Page) =>
  page.getByRole('dialog').getByRole('button', { name: /[AP]M$/ });

export async function lastSubmission(desk: Desk) {
  const requests = await desk.sent(SUBMISSION);
  return requests.at(-1)?.body as MedicalQuestionnaireSubmission;
}
