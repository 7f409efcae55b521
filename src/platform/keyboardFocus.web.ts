import { DOUBLE_PRESS_MS } from '#/constants/doublePress';
import { announce } from './announce';
import { findScrollArea } from './mouseSwipe';
import { afterPaint } from './scheduling';

const DIALOG = '[role="dialog"]';

let focused: HTMLElement | undefined;
/** The new page or dialog has no text yet. */
let isWaiting = false;
/** What had the focus when a page was left, for as long as the page may be returned to. */
let openers: HTMLElement[] = [];

const isShown = (element: Element | null): element is HTMLElement =>
  element instanceof HTMLElement && element.offsetParent !== null && !element.closest('[inert]');

const hasFocus = () => {
  const { activeElement } = document;
  return isShown(activeElement) && !activeElement.querySelector(DIALOG);
};

/** On the way back, the control that opened the page that was left gets the focus again. */
function focusOpener() {
  openers = openers.filter(({ isConnected }) => isConnected);
  const opener = openers.findLast(isShown);
  if (opener) openers.splice(openers.indexOf(opener));
  // A text field would open the on-screen keyboard again.
  else if (focused && !focused.matches('input, textarea')) openers.push(focused);
  opener?.focus({ preventScroll: true });
  // The keyboard's place must be visible, also in a row that has closed over it.
  if (opener?.matches(':focus-visible')) opener.scrollIntoView({ block: 'nearest' });
  return opener !== undefined;
}

/** Not pagers and scroll areas, which are tab stops too. */
const CONTROL = '[role]:not([role="group"])[tabindex="0"], input, select, textarea';

/** An area's first text, up to the next control. */
function textsOf(area: Element) {
  const texts: HTMLElement[] = [];
  for (const part of area.querySelectorAll<HTMLElement>(`[dir="auto"], ${CONTROL}`)) {
    const isText = !part.closest(`${CONTROL}, [aria-hidden="true"]`) && part.textContent !== '';
    if (isText) texts.push(part);
    else if (texts.length > 0 && part.matches(CONTROL)) break;
  }
  return texts;
}

function findHeading() {
  const headings = document.querySelectorAll<HTMLElement>(
    ':is(h1, h2):not([aria-hidden="true"] *)',
  );
  // A header without a title is an empty heading.
  return [...headings].find((each) => isShown(each) && each.textContent !== '');
}

/** Lets a screen reader go on from a text, which is no tab stop. Returns false if there is none. */
function focusText(text: HTMLElement | undefined) {
  text?.setAttribute('tabindex', '-1');
  text?.addEventListener('blur', () => text.removeAttribute('tabindex'), { once: true });
  text?.focus({ preventScroll: true });
  return text !== undefined;
}

/** Also scrolls to it. The second half of a double press must not press it. */
export function focusControl(control: HTMLElement) {
  const ignore = (event: KeyboardEvent) => {
    if (event.target !== control || ![' ', 'Enter'].includes(event.key)) return;
    event.stopPropagation();
    event.preventDefault();
  };
  addEventListener('keydown', ignore, true);
  setTimeout(() => removeEventListener('keydown', ignore, true), DOUBLE_PRESS_MS);
  control.focus();
}

export const focusPagerPage = (page: Element) => focusText(textsOf(page)[0]);

/** Names a frame after the page that it has loaded, and begins there if the app's page has no heading. */
export function focusFrame(frame: HTMLIFrameElement) {
  // Another site's page can't be read.
  frame.title = frame.contentDocument?.title || frame.title;
  if (!hasFocus()) frame.focus();
}

let textCount = 0;

/** Makes a dialog's first text its description, without its name. */
function describe(dialog: Element) {
  const texts = textsOf(dialog);
  const description = texts.filter(({ textContent }) => textContent !== dialog.ariaLabel);
  for (const text of description) text.id ||= `text-${++textCount}`;
  const ids = description.map(({ id }) => id).join(' ');
  const isNew = dialog.getAttribute('aria-describedby') !== ids;
  dialog.setAttribute('aria-describedby', ids);
  return { start: texts[0], isNew };
}

function focusDialog(dialog: Element) {
  const { start, isNew } = describe(dialog);
  // The browser has scrolled to its first control, or she to the last step's answer.
  if (start && isNew) findScrollArea(start, 'Height')?.scrollTo(0, 0);
  return focusText(start);
}

/** Returns false if the dialog or page has no text yet. */
function focusStart() {
  const dialog = document.querySelector(DIALOG);
  return dialog ? focusDialog(dialog) : focusText(findHeading());
}

/**
 * React Native for Web gives a new dialog's first control the focus: a screen reader would skip the
 * text before it, and another Enter press it unheard. A field keeps the focus, and so does the first
 * entry of a menu without a title.
 */
export function openDialog(id: string) {
  const dialog = document.getElementById(id);
  if (!dialog) return;
  // In a low window that may be the scroll area around its controls.
  const area = dialog.querySelector(`:focus:not(${CONTROL})`);
  area?.querySelector<HTMLElement>(CONTROL)?.focus();
  if (document.activeElement?.matches('input, textarea')) describe(dialog);
  else focusDialog(dialog);
}

/** A control that has the focus and is still shown, such as a tab, keeps it. */
const moveFocus = () =>
  // Once the page that was left has lost it.
  afterPaint(() => {
    isWaiting = !(hasFocus() || focusOpener() || focusStart());
  });

/** Moves focus to the new page, from its top on. */
export function focusPage() {
  // A low window scrolls the whole app.
  document.getElementById('root')?.scrollTo(0, 0);
  // A screen reader would find the last page's announcement below this one.
  announce('');
  moveFocus();
}

function handleFocusIn({ target }: FocusEvent) {
  if (!(target instanceof HTMLElement)) return;
  focused = target;
  // React Native for Web focuses an element around a dialog that has no content yet.
  isWaiting = target.querySelector(DIALOG) !== null;
}

/** A button that is disabled by its own press keeps the focus, and with it her place on the page. */
function handleFocusOut({ target }: FocusEvent) {
  if (!(target instanceof HTMLButtonElement && target.disabled)) return;
  queueMicrotask(() => {
    // It has turned to a page that took the focus.
    if (hasFocus()) return;
    // React Native for Web still ignores its presses, and Tab leaves it out.
    target.disabled = false;
    target.focus({ preventScroll: true });
  });
}

/** What replaces the control that had the focus, such as a dialog's next step, gets it. */
function handleChange() {
  if (isWaiting) isWaiting = !(hasFocus() || focusStart());
  else if (focused && !focused.isConnected) {
    focused = undefined;
    moveFocus();
  }
}

/** Never leaves the keyboard and screen readers without a place on the page. */
export function keepFocus() {
  document.addEventListener('focusin', handleFocusIn);
  document.addEventListener('focusout', handleFocusOut);
  new MutationObserver(handleChange).observe(document, { childList: true, subtree: true });
}
