/** Its ring started half a second after the page, and goes on turning where that one has stopped. */
const continueRing = () => ({ animationDelay: `${500 - performance.now()}ms` });

/** Matches the spinner shown before the scripts load; styled in `public/index.html`. */
export const StartupSpinner = () => (
  <div className="waiting" style={continueRing()} role="progressbar" aria-label="Loading" />
);
