// npm start: everything on one address. With --dev the bundler serves the app, and changes show at once.
import { buildForBrowser, install, start } from './project.mjs';

const given = process.argv.slice(2);
const isDev = given.includes('--dev');
const options = given.filter((option) => option !== '--dev');

await install();
const children = [];
if (isDev) {
  const port = String(Number(process.env.PORT ?? 4010) + 1);
  children.push(start('expo', ['start', '--port', port]));
  options.push('--bundler', `http://localhost:${port}`);
} else {
  await buildForBrowser();
}
children.push(start('tsx', ['server/main.ts', ...options]));

for (const child of children) {
  child.once('exit', (code) => {
    for (const other of children) other.kill();
    process.exitCode = code ?? 0;
  });
}
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => {
    for (const child of children) child.kill(signal);
  });
}
