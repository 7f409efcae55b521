/** Long enough for the new page to render and the old one to lose focus. */
const FOCUS_DELAY_MS = 300;

/** Moves focus to the new page's heading, unless a control such as a tab already has it. */
export function focusPageHeading() {
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    const headings = [...document.querySelectorAll<HTMLElement>('h1:not([aria-hidden="true"] *)')];
    const heading = headings.find(({ offsetParent }) => offsetParent !== null);
    heading?.setAttribute('tabindex', '-1');
    heading?.focus({ preventScroll: true });
  }, FOCUS_DELAY_MS);
}
