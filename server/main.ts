import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { createServer } from './app';
import { openData } from './data';
import { ACCOUNTS, SEED_PASSWORD } from './seeds/accounts';

async function main() {
  const { values } = parseArgs({
    options: { fresh: { type: 'boolean', default: false }, behind: { type: 'string' } },
  });
  const root = join(__dirname, '..');
  const port = Number(process.env.PORT ?? 4010);
  // While the app is worked on, the bundler has that port and asks this server behind it.
  const { behind } = values;
  const store = await openData(
    process.env.DATA_FILE ?? join(root, `.data/${port}.json`),
    values.fresh,
  );
  const server = await createServer({
    store,
    pages: behind ? undefined : join(root, 'dist/web'),
  });
  await server.listen({ port: Number(behind ?? port), host: '0.0.0.0' });

  console.log(`
  Nolu is at http://localhost:${port}
  The dev desk, where the mails wait and the server is steered: http://localhost:${port}/dev

  These accounts can sign in, all with the password ${SEED_PASSWORD}
${ACCOUNTS.map(({ email, who }) => `  ${email.padEnd(22)} ${who}`).join('\n')}
`);

  // The terminal and npm may both tell it to end: what was logged last is saved all the same.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.on(signal, () => server.close().then(() => process.exit()));
  }
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? 'That port is taken. Choose another: PORT=4020 npm start' : error);
  process.exit(1);
});
