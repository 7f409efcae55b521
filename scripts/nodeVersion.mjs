// Imported first by every script, so that an old Node.js stops before anything is installed.
// Expo loads ES modules with require(), which older versions lack.
if (!process.features.require_module) {
  console.error(
    `Nolu needs Node.js 20.19, or 22.13 or later, and this is ${process.version}: https://nodejs.org`,
  );
  process.exit(1);
}

// Expo would print in red at each build that Node.js 20 is outdated.
const QUIET = `--import ${new URL('withoutNodeWarning.mjs', import.meta.url)}`;
const { NODE_OPTIONS = '' } = process.env;
if (!Promise.withResolvers && !NODE_OPTIONS.includes(QUIET)) {
  console.log('Node.js 20 works, but gets no more security updates. We recommend Node.js 24.');
  process.env.NODE_OPTIONS = `${NODE_OPTIONS} ${QUIET}`;
}
