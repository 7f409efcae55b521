import { afterPaint, whenSettled } from './scheduling';

/** What had the focus when a page was left, for as long as the page may be returned to. */
let openers: HTMLElement[] = [];
let focused: HTMLElement | undefined;

const isShown = (element: Element | null) =>
  element instanceof HTMLElement && element.offsetParent !== null;

/** Returns false if the area has no heading yet. */
export function focusHeading(area: ParentNode) {
  const headings = [
    ...area.querySelectorAll<HTMLElement>(':is(h1, h2):not([aria-hidden="true"] *)'),
  ];
  // A header without a title is an empty heading.
  const heading = headings.find((element) => isShown(element) && element.textContent !== '');
  heading?.setAttribute('tabindex', '-1');
  heading?.addEventListener('blur', () => heading.removeAttribute('tabindex'), { once: true });
  heading?.focus({ preventScroll: true });
  return heading !== undefined;
}

/** On the way back, the control that opened the page that was left gets the focus again. */
function focusOpener() {
  openers = openers.filter(({ isConnected }) => isConnected);
  const opener = openers.findLast(isShown);
  if (opener) openers.splice(openers.indexOf(opener));
  else if (focused) openers.push(focused);
  opener?.focus();
  return opener !== undefined;
}

/** Moves focus to the new page. A control that has the focus and is still shown, such as a tab, keeps it. */
export const focusPage = () =>
  // Once the page that was left has lost it.
  afterPaint(() => {
    if (isShown(document.activeElement) || focusOpener() || focusHeading(document)) return;
    whenSettled(() => isShown(document.activeElement) || focusHeading(document));
  });

/** A button that is disabled by its own press keeps the focus, and with it her place on the page. */
function keepFocus({ target }: FocusEvent) {
  if (!(target instanceof HTMLButtonElement && target.disabled)) return;
  queueMicrotask(() => {
    // React Native for Web still ignores its presses, and Tab leaves it out.
    target.disabled = false;
    target.focus({ preventScroll: true });
  });
}

export function followFocus() {
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement) focused = target;
  });
  document.addEventListener('focusout', keepFocus);
}
