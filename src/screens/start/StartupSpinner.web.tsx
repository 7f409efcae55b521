/** Goes on from where the ring in `public/index.html` has turned to: that one starts after 500 ms. */
const continueRing = () => ({ animationDelay: `${500 - performance.now()}ms` });

/** Matches the spinner shown before the scripts load; styled in `public/index.html`. */
export const StartupSpinner = () => (
  <div className="waiting" style={continueRing()} role="progressbar" aria-label="Loading" />
);
