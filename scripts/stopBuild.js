/** Ends the command with one clear line, where Expo would print a stack trace for an error. */
module.exports = function stopBuild(message) {
  console.error(message);
  process.exit(1);
};
