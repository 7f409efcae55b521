const { spawn } = require('node:child_process');
const { once } = require('node:events');
const { mkdtemp, rm } = require('node:fs/promises');
const { createServer } = require('node:net');
const { tmpdir } = require('node:os');
const { join } = require('node:path');
const { setTimeout: sleep } = require('node:timers/promises');
const PhoneEnvironment = require('../../jest.environment');

async function findFreePort() {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address();
  await once(probe.close(), 'close');
  return port;
}

/** The phone environment with its own local server, whose origin is in `process.env.LOCAL_SERVER`. */
module.exports = class extends PhoneEnvironment {
  async setup() {
    await super.setup();
    this.timeZone = Intl.DateTimeFormat().resolvedOptions().timeZone;
    process.env.TZ = 'Asia/Singapore';
    const port = await findFreePort();
    const origin = `http://127.0.0.1:${port}`;
    this.folder = await mkdtemp(join(tmpdir(), 'nolu-'));
    // With --api-port the server needs no web build.
    this.server = spawn(
      process.execPath,
      ['--import=tsx', 'server/main.ts', `--api-port=${port}`],
      {
        cwd: join(__dirname, '../..'),
        env: { ...process.env, PORT: String(port), DATA_FILE: join(this.folder, 'server.db') },
        stdio: ['ignore', 'ignore', 'inherit'],
      },
    );
    this.exit = once(this.server, 'exit');
    while (!(await fetch(`${origin}/reachable`).catch(() => undefined))) {
      if (this.server.exitCode !== null) throw new Error('The local server did not start');
      await sleep(100);
    }
    this.global.process.env.LOCAL_SERVER = origin;
    // The phones' JavaScript engine lacks it.
    delete this.global.Array.prototype.toSorted;
    // The app still runs after its last test, and must not keep Jest from exiting.
    const { setTimeout } = this.global;
    this.global.setTimeout = (...args) => setTimeout(...args).unref();
  }

  async teardown() {
    process.env.TZ = this.timeZone;
    this.server?.kill();
    await this.exit;
    if (this.folder) await rm(this.folder, { recursive: true });
    await super.teardown();
  }
};
