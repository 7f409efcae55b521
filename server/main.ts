import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { takePort } from '../scripts/ports.mjs';
import { findSeedPassword, SEED_ACCOUNTS, seedEmail } from './accounts/seeds';
import { createServer } from './app';
import { DataFileError } from './db/file';
import { isZone } from './time/zones';

async function main() {
  const { values } = parseArgs({
    options: {
      /** Replaces the data with the seeds, and ends. */
      fresh: { type: 'boolean', default: false },
      // Accepts connections from other devices, such as a phone.
      lan: { type: 'boolean', default: false },
      // With hot reload the bundler has the public port and proxies to this one.
      'api-port': { type: 'string' },
      /** The folder with the built app. */
      pages: { type: 'string' },
    },
  });
  const { fresh, lan, 'api-port': apiPort, pages } = values;
  const root = join(__dirname, '..');
  const port = Number(process.env.PORT || 4010);
  const address = { port: Number(apiPort ?? port), host: lan ? '0.0.0.0' : '127.0.0.1' };
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();

  // Before the data file is touched, which a server on this port would be using.
  const releasePort = await takePort(address.port, address.host);
  const server = await createServer({
    dataFile: process.env.DATA_FILE ?? join(root, `.data/${port}.db`),
    fresh,
    pages: pages && join(root, pages),
    // A machine set to UTC may stand anywhere, and Node.js can't name every zone.
    sampleZone: isZone(timeZone) && timeZone !== 'UTC' ? timeZone : undefined,
  });
  await server.ready();
  await releasePort();
  if (fresh) return server.close();
  await server.listen(address);

  const accounts = Object.entries(SEED_ACCOUNTS).map(
    ([name, { description }]) => `  ${seedEmail(name).padEnd(22)} ${description}`,
  );
  const password = await findSeedPassword(server.store.read().db);
  console.log(`
  Nolu is at http://localhost:${port}
  The dev desk (mails, clock, faults, requests) is at http://localhost:${port}/dev

  These accounts can sign in, all with ${password ? `the password ${password}` : 'the ACCOUNT_PASSWORD of their first start'}
${accounts.join('\n')}
`);
  if (lan) console.log('  The server is open to your network, so that a phone can reach it.\n');

  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => server.close().then(() => process.exit()));
  }
}

main().catch((error) => {
  console.error(error instanceof DataFileError ? error.message : error);
  process.exit(1);
});
