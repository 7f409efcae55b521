/** Matches the spinner shown before the scripts load; styled in `public/index.html`. */
export const StartupSpinner = () => (
  <div className="waiting" role="progressbar" aria-label="Loading" />
);
