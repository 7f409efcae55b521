// Imported first by every script, so that an old Node.js stops before anything is installed.
// Expo loads ES modules with require(), which Node.js supports since 20.19 and 22.12.
if (!process.features.require_module) {
  console.error(
    `Nolu needs Node.js 20.19, or 22.12 or later, and this is ${process.version}: https://nodejs.org`,
  );
  process.exit(1);
}
