import { join } from 'node:path';
import { type Browser, test as base, chromium, expect, type Page } from '@playwright/test';
import { createServer } from '../server/app';
import type { Fault } from '../server/dev/faults';
import type { LoggedRequest, Mail, ServiceCall } from '../server/dev/log';
import { EVENING, MORNING } from '../server/time/testTime';
import { browserLaunch } from './browser';

const PHONE = {
  viewport: { width: 390, height: 844 },
  locale: 'en-SG',
  timezoneId: 'Asia/Singapore',
  hasTouch: true,
};

const nameOf = ({ method, path }: LoggedRequest) => `${method} ${path.split('/v1')[1]}`;

/** A client for the dev desk. */
export class Desk {
  constructor(private readonly address: string) {}

  private async call<Result>(method: string, path: string, body?: unknown): Promise<Result> {
    const response = await fetch(`${this.address}/dev/${path}`, {
      method,
      ...(body !== undefined && {
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      }),
    });
    if (!response.ok) throw new Error(`${method} /dev/${path}: ${await response.text()}`);
    return response.json();
  }

  get = <Result>(path: string) => this.call<Result>('GET', path);
  /** Sends a control, such as one that a feature has added. */
  post = (path: string, body: object = {}) => this.call<{ message?: string }>('POST', path, body);

  requests = () => this.get<LoggedRequest[]>('requests');
  /** The app's requests so far, like "GET /journey". */
  requestNames = async () => (await this.requests()).map(nameOf);
  /** The requests with that name, ignoring a trailing id: "PUT /activity-logs". */
  async sent(name: string) {
    const requests = await this.requests();
    return requests.filter((request) => nameOf(request).replace(/\/\d+$/, '') === name);
  }
  mails = () => this.get<Mail[]>('mails');
  calls = () => this.get<ServiceCall[]>('calls');
  fault = (fault: Fault) => this.post('faults', fault);
  endFaults = () => this.call('DELETE', 'faults');
  endSessions = () => this.call('DELETE', 'sessions');
  network = (reachable: boolean) => this.post('network', { reachable });
  clock = (now: string | null) => this.post('clock', { now });
  minVersion = (version: string) => this.post('min-version', { ios: version, android: version });
  /** Marks all of an account's tours and tutorials as done. */
  skipTours = (email: string) => this.post('tutorials', { email, state: 'done' });
  /** Restores the seeds, dated relative to `now`. */
  reset = (now?: string) => this.post('reset', { now });
}

type WorkerFixtures = { phone: Browser; address: string };
type TestFixtures = { desk: Desk; page: Page; secondPage: Page };

/** Each worker has its own browser and local server; each test starts from the seeds. */
export const test = base.extend<TestFixtures, WorkerFixtures>({
  phone: [
    async ({}, use) => {
      const browser = await chromium.launch(await browserLaunch());
      await use(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  address: [
    async ({}, use) => {
      const server = await createServer({ pages: join(__dirname, '../build/web') });
      await use(await server.listen({ port: 0, host: '127.0.0.1' }));
      await server.close();
    },
    { scope: 'worker' },
  ],
  desk: [
    async ({ address }, use) => {
      const desk = new Desk(address);
      // A fixed time, because the seeds, the status and the reminders depend on the time of day.
      await desk.reset(MORNING);
      await use(desk);
    },
    { auto: true },
  ],
  page: async ({ phone, address }, use, info) => {
    const context = await phone.newContext({ ...PHONE, baseURL: address });
    const page = await context.newPage();
    await use(page);
    if (info.status !== info.expectedStatus) {
      await page.screenshot({ path: info.outputPath('page.png') });
    }
    await context.close();
  },
  // Another user's browser, on the same server.
  secondPage: async ({ phone, address }, use) => {
    const context = await phone.newContext({ ...PHONE, baseURL: address });
    await use(await context.newPage());
    await context.close();
  },
});

export { EVENING, expect, MORNING };
