import { afterPaint, whenSettled } from './scheduling';

/** Returns false if the page has no heading yet. A control that has the focus, such as a tab, keeps it. */
function focusHeading() {
  if (document.activeElement !== document.body) return true;
  const headings = [...document.querySelectorAll<HTMLElement>('h1:not([aria-hidden="true"] *)')];
  // A header without a title is an empty heading.
  const heading = headings.find(
    ({ offsetParent, textContent }) => offsetParent !== null && textContent !== '',
  );
  heading?.setAttribute('tabindex', '-1');
  heading?.focus({ preventScroll: true });
  return heading !== undefined;
}

/** Moves focus to the new page's heading, once the page that was left has lost it. */
export const focusPageHeading = () =>
  afterPaint(() => {
    if (!focusHeading()) whenSettled(focusHeading);
  });
