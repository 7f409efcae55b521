import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, test as base, chromium, expect, type Page } from '@playwright/test';
import type { FastifyInstance } from 'fastify';
import { createServer } from '../server/app';
import { openData } from '../server/data';
import type { Fault } from '../server/dev/faults';
import type { LoggedRequest, Mail, OutsideCall } from '../server/dev/log';
import { browserLaunch } from './browser';

/** Friday 20 March 2026, 10 o'clock in Singapore. */
export const MORNING = '2026-03-20T02:00:00Z';

const PHONE = { width: 390, height: 844 };

const nameOf = ({ method, path }: LoggedRequest) => `${method} ${path.split('/v1')[1]}`;

/** The dev desk, as tests steer it. */
export class Desk {
  constructor(private readonly address: string) {}

  private async ask<Answer>(path: string, method = 'GET', body?: unknown) {
    const answer = await fetch(`${this.address}/dev/${path}`, {
      method,
      ...(body !== undefined && {
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      }),
    });
    return (await answer.json()) as Answer;
  }

  requests = () => this.ask<LoggedRequest[]>('requests');
  /** What the app asked for, as "GET /journey". */
  asked = async () => (await this.requests()).map(nameOf);
  /** The requests of that name, those for a single record among them: "PUT /activity-logs" was for one. */
  async sent(name: string) {
    const requests = await this.requests();
    return requests.filter((request) => nameOf(request).replace(/\/\d+$/, '') === name);
  }
  mails = () => this.ask<Mail[]>('mails');
  calls = () => this.ask<OutsideCall[]>('calls');
  fault = (fault: Fault) => this.ask('faults', 'POST', fault);
  endFaults = () => this.ask('faults', 'DELETE');
  /** Every sign-in is dead from now on. */
  endSignIns = () => this.ask('sessions', 'DELETE');
  network = (reachable: boolean) => this.ask('network', 'POST', { reachable });
  clock = (now: string | null) => this.ask('clock', 'POST', { now });
  minVersion = (version: string) =>
    this.ask('min-version', 'POST', { ios: version, android: version });
  /** The first seeds again, as they are at that time. */
  reset = (now?: string) => this.ask('reset', 'POST', { now });
}

type Shared = { phone: Browser; address: string };
type Own = { desk: Desk; page: Page };

/** Each worker has a browser and a local server of its own; each test starts from the first seeds. */
export const test = base.extend<Own, Shared>({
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
      const folder = await mkdtemp(join(tmpdir(), 'nolu-'));
      const store = await openData(join(folder, 'server.json'));
      const server: FastifyInstance = await createServer({
        store,
        pages: join(__dirname, '../dist/web'),
      });
      await use(await server.listen({ port: 0, host: '127.0.0.1' }));
      await server.close();
      await rm(folder, { recursive: true });
    },
    { scope: 'worker' },
  ],
  desk: [
    async ({ address }, use) => {
      const desk = new Desk(address);
      await desk.reset();
      await use(desk);
    },
    { auto: true },
  ],
  page: async ({ phone, address }, use, info) => {
    const context = await phone.newContext({
      baseURL: address,
      viewport: PHONE,
      locale: 'en-SG',
      timezoneId: 'Asia/Singapore',
      hasTouch: true,
    });
    const page = await context.newPage();
    await use(page);
    if (info.status !== info.expectedStatus) {
      await page.screenshot({ path: info.outputPath('page.png') });
    }
    await context.close();
  },
});

export { expect };
