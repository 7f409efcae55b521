/** The same that the page shows before any script has run; its look stands in `public/index.html`. */
export const StartupSpinner = () => (
  <div className="waiting" role="progressbar" aria-label="Loading" />
);
