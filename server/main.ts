import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { SEED_ACCOUNTS, SEED_PASSWORD, seedEmail } from './accounts/seeds';
import { createServer } from './app';
import { DataFileError } from './db/file';

async function main() {
  const { values } = parseArgs({
    options: {
      fresh: { type: 'boolean', default: false },
      // Accepts connections from other devices, such as a phone.
      lan: { type: 'boolean', default: false },
      // With hot reload the bundler has the public port and proxies to this one.
      'api-port': { type: 'string' },
    },
  });
  const { fresh, lan, 'api-port': apiPort } = values;
  const root = join(__dirname, '..');
  const port = Number(process.env.PORT ?? 4010);
  const server = await createServer({
    dataFile: process.env.DATA_FILE ?? join(root, `.data/${port}.db`),
    fresh,
    pages: apiPort ? undefined : join(root, 'dist/web'),
  });
  await server.listen({ port: Number(apiPort ?? port), host: lan ? '0.0.0.0' : '127.0.0.1' });

  const accounts = Object.entries(SEED_ACCOUNTS).map(
    ([name, { description }]) => `  ${seedEmail(name).padEnd(22)} ${description}`,
  );
  console.log(`
  Nolu is at http://localhost:${port}
  The dev desk (mails, clock, faults, requests) is at http://localhost:${port}/dev

  These accounts can sign in, all with the password ${SEED_PASSWORD}
${accounts.join('\n')}
`);
  if (lan) console.log('  The server is open to your network, so that a phone can reach it.\n');

  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => server.close().then(() => process.exit()));
  }
}

function describe(error: NodeJS.ErrnoException) {
  if (error.code === 'EADDRINUSE') return 'That port is taken. Choose another: PORT=4020 npm start';
  return error instanceof DataFileError ? error.message : error;
}

main().catch((error) => {
  console.error(describe(error));
  process.exit(1);
});
