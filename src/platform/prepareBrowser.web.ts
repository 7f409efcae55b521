import { addMouseSwipe } from './mouseSwipe';

/** Browsers activate only buttons with the Space key. */
const PRESSED_BY_SPACE = ['checkbox', 'radio', 'switch', 'tab', 'option', 'menuitem', 'combobox'];

function pressBySpace(event: KeyboardEvent) {
  const { target, key } = event;
  if (key !== ' ' || !(target instanceof HTMLElement) || target.matches('input, select')) return;
  if (!PRESSED_BY_SPACE.includes(target.role ?? '')) return;
  event.preventDefault();
  target.click();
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

/** Must run before React Native for Web measures the window. */
export function prepareBrowser() {
  document.addEventListener('keydown', pressBySpace);
  addMouseSwipe();
  for (const use of ['pointerdown', 'keydown']) {
    addEventListener(use, allowPageMotion, { capture: true, once: true });
  }
  if (window.visualViewport) measureFrame(window.visualViewport);
}
