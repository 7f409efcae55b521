type Drag = {
  area: HTMLElement;
  x: number;
  y: number;
  left: number;
  isMoving: boolean;
  /** Pixels per millisecond, at `time`. */
  speed: number;
  time: number;
};

const START = 6;
/** A pointer that has rested this long before the release throws nothing. */
const REST_MS = 80;
const THROW_MS = 200;
const MAX_SCROLL_MS = 1000;
/** Controls that a drag changes or selects text in. */
const OWN_DRAG = 'input, textarea, select, [contenteditable], [role=slider]';

/** The nearest area around `target` that scrolls sideways (its width is cut off) or up and down. */
export function findScrollArea(target: Element, side: 'Width' | 'Height') {
  const overflow = side === 'Width' ? 'overflowX' : 'overflowY';
  for (
    let area: Element | null = target;
    area && area !== document.body;
    area = area.parentElement
  ) {
    if (!(area instanceof HTMLElement) || area[`scroll${side}`] <= area[`client${side}`]) continue;
    if (/auto|scroll/.test(getComputedStyle(area)[overflow])) return area;
  }
}

/** The place within reach that is nearest to `aim`: a card's, if the area's cards snap. */
function findStop(area: HTMLElement, aim: number) {
  const stops = [...(area.firstElementChild?.children ?? [])]
    .filter((card) => card instanceof HTMLElement)
    .filter((card) => getComputedStyle(card).scrollSnapAlign !== 'none')
    .map((card) => card.offsetLeft + (card.offsetWidth - area.clientWidth) / 2);
  const distance = (stop: number) => Math.abs(stop - aim);
  const stop = stops.sort((a, b) => distance(a) - distance(b))[0] ?? aim;
  return Math.max(0, Math.min(stop, area.scrollWidth - area.clientWidth));
}

/** The release of a drag is also a click on what was under the pointer, unless the next press comes first. */
function ignoreClick() {
  const ignore = (click: Event) => {
    click.stopPropagation();
    click.preventDefault();
  };
  const heed = () => removeEventListener('click', ignore, true);
  addEventListener('click', ignore, { capture: true, once: true });
  addEventListener('pointerdown', heed, { capture: true, once: true });
}

/** Lets a mouse drag whatever scrolls sideways, as a finger does. */
export function addMouseSwipe() {
  let drag: Drag | undefined;
  /** Ends the movement that the last drag has left. */
  let settle: (() => void) | undefined;

  function start({ pointerType, button, target, clientX: x, clientY: y, timeStamp }: PointerEvent) {
    drag = undefined;
    // A press may scroll to another card, from which the last drag must not return.
    settle?.();
    if (pointerType !== 'mouse' || button !== 0 || !(target instanceof Element)) return;
    const area = target.closest(OWN_DRAG) ? undefined : findScrollArea(target, 'Width');
    if (!area) return;
    drag = { area, x, y, left: area.scrollLeft, isMoving: false, speed: 0, time: timeStamp };
  }

  function move({ clientX, clientY, movementX, timeStamp }: PointerEvent) {
    if (!drag) return;
    const distance = Math.abs(clientX - drag.x);
    if (!drag.isMoving) {
      if (Math.abs(clientY - drag.y) > Math.max(distance, START)) drag = undefined;
      if (!drag || distance < START) return;
      drag.isMoving = true;
      drag.area.style.scrollSnapType = 'none';
      document.body.style.userSelect = 'none';
      getSelection()?.removeAllRanges();
    }
    drag.speed = movementX / Math.max(timeStamp - drag.time, 1);
    drag.time = timeStamp;
    drag.area.scrollLeft = drag.left + drag.x - clientX;
  }

  function end({ timeStamp }: PointerEvent) {
    const last = drag;
    drag = undefined;
    if (!last?.isMoving) return;
    document.body.style.userSelect = '';
    ignoreClick();

    const { area } = last;
    const speed = timeStamp - last.time < REST_MS ? last.speed : 0;
    // Even a fast flick turns one page at most.
    const reach = area.clientWidth / 3;
    const thrown = Math.max(-reach, Math.min(speed * THROW_MS, reach));
    const left = findStop(area, area.scrollLeft - thrown);
    const finish = () => {
      if (settle !== finish) return;
      settle = undefined;
      area.style.scrollSnapType = '';
      // Chrome returns to the previous card when snapping starts again.
      area.scrollLeft = left;
    };
    settle = finish;
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (isStill || Math.abs(area.scrollLeft - left) < 1) {
      finish();
    } else {
      area.addEventListener('scrollend', finish, { once: true });
      // Older versions of Safari don't tell.
      setTimeout(finish, MAX_SCROLL_MS);
      // React Native puts its own `scrollTo` on the element, which takes other arguments.
      area.scroll({ left, behavior: 'smooth' });
    }
  }

  addEventListener('pointerdown', start, true);
  addEventListener('pointermove', move, true);
  addEventListener('pointerup', end, true);
  addEventListener('pointercancel', end, true);
  // A pager around the area would turn its page too.
  addEventListener('mousemove', (event) => drag?.isMoving && event.stopPropagation(), true);
  // The browser would drag the link or picture itself.
  addEventListener('dragstart', (event) => drag && event.preventDefault());
}
