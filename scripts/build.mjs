// npm run build: builds the app for the browser, for a web host.
import { buildForBrowser, install } from './project.mjs';

await install();
console.log(`The app is in ${await buildForBrowser()}`);
