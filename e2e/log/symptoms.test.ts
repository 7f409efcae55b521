import type { Page } from '@playwright/test';
import { signIn } from '../signIn';
import { button, openTab, press } from '../steps';
import { type Desk, expect, MORNING, test } from '../test';

/** 07:00 in Singapore, when it is still the day before in UTC. */
const EARLY = '2026-03-19T23:00:00Z';

const icon = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const sheet = (page: Page) => page.getByRole('dialog', { name: /^Tell us about/ });

async function openToday(page: Page, desk: Desk, now = MORNING) {
  await desk.reset(now);
  await signIn(page, 'pill@nolu.test');
  await expect(page.getByText('My Progress')).toBeVisible();
}

async function chooseMedication(page: Page, search: string, name: string) {
  await press(page, 'Log');
  await press(page, /^Log\sMedication$/);
  await press(page, /^Search for a medication/);
  await page.getByRole('searchbox').fill(search);
  await icon(page, name).click();
}

const medicationSheet = (page: Page) => page.getByRole('dialog', { name: 'Log medication' });
const notice = (page: Page) => page.getByRole('dialog', { name: 'Medications and birth control' });

async function openNotice(page: Page) {
  await press(page, 'Apply');
  await medicationSheet(page).getByRole('button', { name: 'Log Medication' }).click();
}

test('symptoms show in the insights, on the local day of the calendar and in the history', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, EARLY);
  await press(page, 'Symptoms');
  await expect(button(page, 'Submit Symptoms')).toBeDisabled();
  for (const name of ['Nausea', 'Acne', 'Low mood', 'Acne']) await icon(page, name).click();
  await press(page, 'Submit Symptoms');

  await expect(page.getByRole('heading', { name: 'Nausea: what it means' })).toBeInViewport();
  await expect(button(page, 'Acne')).toBeHidden();
  await press(page, 'Low mood');
  await expect(page.getByRole('heading', { name: 'Low mood: what it means' })).toBeInViewport();

  await openTab(page, 'Home');
  await openTab(page, 'Journey');
  await expect(page.getByRole('list', { name: 'Logged on this day' })).toContainText('Nausea');

  await openTab(page, 'Today');
  await press(page, 'Log');
  await press(page, 'See more');
  await press(page, 'Symptoms');
  await expect(page.getByText('Low mood').filter({ visible: true }).last()).toBeInViewport();
});

test('the sheet stays open until what she has chosen in each tab is submitted', async ({
  page,
  desk,
}) => {
  await openToday(page, desk, '2026-03-20T13:05:00Z');
  await press(page, 'Log');
  await icon(page, 'Pill Taken').click();
  await openTab(page, 'Symptoms');
  await icon(page, 'Nausea').click();
  await openTab(page, 'Benefits');
  await icon(page, 'Better mood').click();
  await press(page, 'Submit Benefits');
  await expect(page.getByText('What you have chosen here is not submitted yet.')).toBeVisible();
  await expect(icon(page, 'Pill Taken')).toBeChecked();
  await press(page, 'Submit Activity', 'Submit Symptoms');
  await expect(page.getByRole('heading', { name: 'Nausea: what it means' })).toBeInViewport();
  await expect(sheet(page)).toBeHidden();
  for (const path of [
    'user-benefit-log/mass-store',
    'activity-logs',
    'user-symptom-log/mass-store',
  ])
    expect(await desk.sent(`POST /${path}`)).toHaveLength(1);
});

test('hidden icons stay hidden after a restart, and editing keeps the choice', async ({
  page,
  desk,
}) => {
  await openToday(page, desk);
  await press(page, 'Benefits');
  await icon(page, 'No PMS').click();
  await icon(page, 'Better mood').click();
  await press(page, 'Edit Mood');
  await press(page, 'Remove Better mood');
  await desk.fault({ path: '/visibility', status: 500, times: 1 });
  await press(page, 'Apply');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await press(page, 'Apply');
  await expect(page.getByRole('group', { name: 'Deleted items' })).toContainText('Better mood');
  await press(page, 'Cancel');
  await expect(icon(page, 'No PMS')).toBeChecked();
  await press(page, 'Submit Benefits');
  await expect(page.getByText('Benefit added successfully!')).toBeVisible();
  const [sent] = await desk.sent('POST /user-benefit-log/mass-store');
  expect(sent?.body).toMatchObject({ benefitIds: [103] });

  await page.reload();
  await press(page, 'Benefits');
  await expect(icon(page, 'No PMS')).not.toBeChecked();
  await expect(icon(page, 'Better mood')).toBeHidden();
  await press(page, 'Edit Mood');
  await press(page, 'Add Better mood');
  await press(page, 'Apply');
  await expect(page.getByRole('group', { name: 'Mood' })).toContainText('Better mood');
});

test('a failed list offers a retry, and a failed save keeps the choice', async ({ page, desk }) => {
  await openToday(page, desk);
  await desk.fault({ method: 'GET', path: '/contraceptive-method-symptom', status: 500, times: 1 });
  await press(page, 'Symptoms');
  await press(page, 'Try again');
  await icon(page, 'Cramps').click();

  await desk.fault({ method: 'POST', path: '/mass-store', status: 500, times: 1 });
  await press(page, 'Submit Symptoms');
  await expect(page.getByText(/Something went wrong/)).toBeVisible();
  await openTab(page, 'Activity');
  await openTab(page, 'Symptoms');
  await expect(icon(page, 'Cramps')).toBeChecked();
  await press(page, 'Submit Symptoms');
  await expect(page.getByRole('heading', { name: 'Cramps: what it means' })).toBeInViewport();
});

test('an interfering medicine shows its notice, changes the ring and adds a plan', async ({
  page,
  desk,
}) => {
  await openToday(page, desk);
  await chooseMedication(page, 'rifampi', 'Rifampicin');
  await openNotice(page);
  await expect(notice(page)).toContainText('can interfere with');
  await expect(notice(page)).not.toContainText('NOT known to interfere');
  await press(page, 'Exit Without Submitting');
  expect(await desk.sent('POST /user-medication-logs')).toEqual([]);

  await desk.fault({ method: 'POST', path: '/user-medication-logs', status: 500, times: 1 });
  for (const outcome of [/Something went wrong/, 'Medication log added successfully!']) {
    await medicationSheet(page).getByRole('button', { name: 'Log Medication' }).click();
    await press(page, 'Submit');
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await expect(medicationSheet(page)).toBeHidden();
  await expect(sheet(page).getByText('20 Mar - 10:00 AM')).toBeVisible();
  await sheet(page).getByRole('button', { name: 'Close' }).click();

  await expect(page.getByText(/Rifampicin makes your contraception weaker/)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Protected', exact: true })).toHaveCount(0);
  await expect(button(page, 'Medication Affecting Birth Control')).toBeVisible();
});

test('the ring says that it cannot judge an own entry', async ({ page, desk }) => {
  await openToday(page, desk);
  await chooseMedication(page, 'ibu', 'Ibuprofen');
  await desk.fault({ path: '/medications?q=Ginger', status: 500, times: 1 });
  await page.getByRole('searchbox').fill('Ginger tea');
  await press(page, 'Try again');
  await press(page, 'Enter my own');
  await openNotice(page);
  await expect(notice(page)).toContainText(/NOT known to interfere.*Ibuprofen.*own.*Ginger tea/);
  await press(page, 'Submit');
  await expect(page.getByText('Medication log added successfully!')).toBeVisible();
  await sheet(page).getByRole('button', { name: 'Close' }).click();

  await expect(page.getByRole('heading', { name: 'Protection Unclear' }).first()).toBeVisible();
  await expect(button(page, 'Medication Affecting Birth Control')).toBeHidden();
});
