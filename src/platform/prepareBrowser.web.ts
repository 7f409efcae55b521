import { DOUBLE_PRESS_MS, FINGERTIP } from '#/constants/doublePress';
import { ACCESS_TOKEN_KEY } from '#/constants/storageKeys';
import { savedStorage } from './browserStorage';
import { keepFocus } from './keyboardFocus';
import { addMouseSwipe } from './mouseSwipe';
import { whenSettled } from './scheduling';
import { scrollByKey } from './scrollKeys';
import { addScrollThumb } from './scrollThumb';

/** Browsers press only buttons with the Space key, and only links that have an address with Enter. */
const PRESSED_BY: Partial<Record<string, string[]>> = {
  ' ': ['checkbox', 'radio', 'switch', 'tab', 'option', 'combobox'],
  Enter: ['link'],
};

/** What had the focus when the last key went down. */
let pressed: EventTarget | null;

function pressByKey(event: KeyboardEvent) {
  const { target, key, repeat } = event;
  const roles = PRESSED_BY[key];
  if (!repeat) pressed = target;
  if (!roles || !(target instanceof HTMLElement)) return;
  if (target !== pressed) {
    // A key that is held down must not also press what it has opened, nor its opener once it closes.
    event.preventDefault();
    event.stopPropagation();
  } else if (roles.includes(target.role ?? '') && !target.matches('a, input, select')) {
    event.preventDefault();
    if (!repeat) target.click();
  }
}

const ARROWS: Partial<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowUp: -1,
  ArrowRight: 1,
  ArrowDown: 1,
};

/** The option that was last clicked with a pointer, until Tab moves the focus. */
let clicked: Element | null = null;

function noteClick({ target, detail }: MouseEvent) {
  clicked = detail > 0 && target instanceof Element ? target.closest('[role=radio]') : null;
}

/**
 * The arrow keys only move the focus: choosing can close a sheet or scroll the page. A pager's cards
 * are chosen as it turns, which the arrow keys do too. After a click on a card, up and down scroll.
 */
function moveBetweenRadios(event: KeyboardEvent) {
  const { target, key } = event;
  if (key === 'Tab') clicked = null;
  const step = ARROWS[key];
  if (!step || !(target instanceof HTMLElement) || target.role !== 'radio') return;
  const group = target.closest('[role=radiogroup], [role=group]');
  if (group?.role === 'group' && target === clicked && /Up|Down/.test(key)) return;
  const radios = [
    ...(group?.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled="true"])') ?? []),
  ];
  const next = radios.at((radios.indexOf(target) + step) % radios.length);
  if (!next) return;
  event.preventDefault();
  next.focus();
  if (group?.role === 'group') next.click();
}

const lookOf = (control: Element) => {
  const { ariaLabel, textContent, ariaPressed, ariaChecked, ariaExpanded } = control;
  return JSON.stringify([ariaLabel ?? textContent, ariaPressed, ariaChecked, ariaExpanded]);
};

/**
 * Pages change at once: the second half of a double press must not press what the first one has
 * opened, nor undo it, as "Leave Group" in the place of "Join Group" would.
 */
function ignoreStrayClicks() {
  let first: { control: Element | null; look?: string } = { control: null };
  let isTouch = false;
  let last = { timeStamp: Number.NEGATIVE_INFINITY, clientX: 0, clientY: 0 };

  /** The browser counts clicks as the system does, but taps only up to 350 ms apart. */
  function isRepeated({ detail, timeStamp, clientX, clientY }: MouseEvent) {
    if (!isTouch) return detail > 1;
    const distance = Math.hypot(clientX - last.clientX, clientY - last.clientY);
    return timeStamp - last.timeStamp < DOUBLE_PRESS_MS && distance < FINGERTIP;
  }

  const check = (event: MouseEvent) => {
    // From the keyboard.
    if (event.detail === 0) return;
    const { target } = event;
    const control = target instanceof Element ? target.closest('[tabindex], a, button') : null;
    const look = control ? lookOf(control) : undefined;
    const isSecond = isRepeated(event);
    if (!isSecond) first = { control, look };
    if (event.type === 'click') last = event;
    if (control === first.control && look === first.look) return;
    event.stopPropagation();
    // Nor follow a link, nor select the word below the pointer.
    event.preventDefault();
  };
  addEventListener('pointerdown', ({ pointerType }) => (isTouch = pointerType === 'touch'), true);
  for (const type of ['mousedown', 'click'] as const) addEventListener(type, check, true);
}

/** Wide screens show the app in a frame (see public/index.html): report its size as the window's. */
function measureFrame(viewport: VisualViewport) {
  const isFramed = matchMedia('(min-width: 600px)');
  for (const side of ['width', 'height'] as const) {
    Object.defineProperty(viewport, side, {
      get: () =>
        isFramed.matches
          ? document.body.getBoundingClientRect()[side]
          : Reflect.get(VisualViewport.prototype, side, viewport),
    });
  }
}

/** The first page shows at once; later ones may fade in. */
const allowPageMotion = () => document.documentElement.classList.add('used');

/** With "Back", a browser can show a page again as she left it, from before she signed out. */
function reloadAfterSignOut() {
  const readToken = () => savedStorage.getItem(ACCESS_TOKEN_KEY);
  let token: string | null;
  addEventListener('pagehide', () => {
    token = readToken();
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (!persisted || token === readToken()) return;
    document.body.hidden = true;
    location.reload();
  });
}

/** Must run before React Native for Web measures the window. */
export function prepareBrowser() {
  // React Native for Web stops an Enter before it reaches the document.
  document.addEventListener('keydown', pressByKey, true);
  document.addEventListener('click', noteClick, true);
  document.addEventListener('keydown', moveBetweenRadios);
  document.addEventListener('keydown', scrollByKey);
  addMouseSwipe();
  // It needs a layout, which the first page must not wait for.
  whenSettled(addScrollThumb);
  ignoreStrayClicks();
  reloadAfterSignOut();
  keepFocus();
  for (const use of ['pointerdown', 'keydown']) {
    addEventListener(use, allowPageMotion, { capture: true, once: true });
  }
  if (window.visualViewport) measureFrame(window.visualViewport);
}
