// Exit an idle worker at once: freeing its heap takes longer than the 500 ms that Jest waits. A
// worker kept alive by a timer or socket is still reported.
process.once('beforeExit', () => process.exit());
