import { findScrollArea } from './mouseSwipe';

const MIN_LENGTH = 20;

/** Controls that scroll what they hold. */
const CONTROLS = 'textarea, [role=slider]';

/** The area around what is in the middle of the app. */
export function findPageArea() {
  const target = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  const page = target?.closest(CONTROLS)?.parentElement ?? target;
  return page ? findScrollArea(page, 'Height') : undefined;
}

function findAreaAt(x: number, y: number) {
  const target = document.elementFromPoint(x, y);
  // A picker's wheel has its own look.
  if (!target || target.closest('[role=slider]')) return undefined;
  // The box around a text belongs to it, and has the thumb.
  return findScrollArea(target.querySelector(':scope > textarea') ?? target, 'Height');
}

/**
 * Scrollbars that take room would narrow the pages and move what is centred. In browsers that have
 * such ones, a thumb replaces them: for the area under the pointer, or else in the middle of the app.
 * It is at the app's edge, or right beside a narrower area, such as a text box: on its way to the edge,
 * the pointer would be over another area.
 */
export function addScrollThumb() {
  const thumb = document.createElement('div');
  thumb.className = 'scroll-thumb';
  document.documentElement.append(thumb);
  // Its own scrollbar shows how the browser draws them.
  if (thumb.clientWidth === thumb.offsetWidth) {
    document.documentElement.classList.remove('has-scroll-thumb');
    return thumb.remove();
  }
  thumb.style.overflow = 'hidden';

  let pointer = { x: -1, y: -1 };
  let area: HTMLElement | undefined;
  /** How far the area scrolls for each pixel that the thumb moves. */
  let ratio = 0;
  /** Where a drag of the thumb has started. */
  let grip: { y: number; scrollTop: number } | undefined;
  let isWaiting = false;

  function draw() {
    isWaiting = false;
    if (!grip) area = findAreaAt(pointer.x, pointer.y) ?? findPageArea();
    thumb.hidden = !area;
    if (!area) return;
    const { scrollTop, scrollHeight, clientHeight } = area;
    const length = Math.max(MIN_LENGTH, clientHeight ** 2 / scrollHeight);
    ratio = (scrollHeight - clientHeight) / (clientHeight - length);
    // A reversed column counts upwards from its end.
    const isReversed = getComputedStyle(area).flexDirection === 'column-reverse';
    const { top, right } = area.getBoundingClientRect();
    const start = top + (isReversed ? clientHeight - length : 0);
    const isNarrower = right < document.body.getBoundingClientRect().right - 1;
    Object.assign(thumb.style, {
      top: `${start + scrollTop / ratio}px`,
      left: isNarrower ? `${right}px` : '',
      height: `${length}px`,
    });
  }
  /** Later, because Chrome loses a click if `pointerover` reads the layout. */
  function drawSoon() {
    if (!isWaiting) requestAnimationFrame(draw);
    isWaiting = true;
  }
  for (const type of ['scroll', 'resize', 'animationend']) addEventListener(type, drawSoon, true);
  new MutationObserver(drawSoon).observe(document.body, {
    subtree: true,
    childList: true,
    attributes: true,
  });
  document.body.addEventListener('pointerover', ({ x, y }) => {
    pointer = { x, y };
    drawSoon();
  });

  thumb.addEventListener('pointerdown', ({ pointerId, y }) => {
    grip = { y, scrollTop: area?.scrollTop ?? 0 };
    thumb.setPointerCapture(pointerId);
  });
  thumb.addEventListener('pointermove', ({ y }) => {
    if (area && grip) area.scrollTop = grip.scrollTop + (y - grip.y) * ratio;
  });
  thumb.addEventListener('lostpointercapture', () => {
    grip = undefined;
  });
  // Keeps the focus, and selects no text.
  thumb.addEventListener('mousedown', (event) => event.preventDefault());
  drawSoon();
}
