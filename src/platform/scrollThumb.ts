import { findScrollArea } from './mouseSwipe';

const MIN_LENGTH = 20;

function findAreaAt(x: number, y: number) {
  const target = document.elementFromPoint(x, y);
  return target ? findScrollArea(target, 'Height') : undefined;
}

/**
 * Scrollbars that take room would narrow the pages and move what is centred. In browsers that have
 * such ones, a thumb at the app's edge replaces them: for the area under the pointer, or else in
 * the middle of the app.
 */
export function addScrollThumb() {
  const thumb = document.createElement('div');
  thumb.className = 'scroll-thumb';
  document.documentElement.append(thumb);
  // Its own scrollbar shows how the browser draws them.
  if (thumb.clientWidth === thumb.offsetWidth) return thumb.remove();
  document.documentElement.classList.add('has-scroll-thumb');

  let pointer = { x: -1, y: -1 };
  let area: HTMLElement | undefined;
  /** How far the area scrolls for each pixel that the thumb moves. */
  let ratio = 0;
  /** Where a drag of the thumb has started. */
  let grip: { y: number; scrollTop: number } | undefined;
  let isWaiting = false;

  function draw() {
    isWaiting = false;
    if (!grip) {
      area = findAreaAt(pointer.x, pointer.y) ?? findAreaAt(innerWidth / 2, innerHeight / 2);
    }
    thumb.hidden = !area;
    if (!area) return;
    const { scrollTop, scrollHeight, clientHeight } = area;
    const length = Math.max(MIN_LENGTH, clientHeight ** 2 / scrollHeight);
    ratio = (scrollHeight - clientHeight) / (clientHeight - length);
    // A reversed column counts upwards from its end.
    const isReversed = getComputedStyle(area).flexDirection === 'column-reverse';
    const start = area.getBoundingClientRect().top + (isReversed ? clientHeight - length : 0);
    Object.assign(thumb.style, { top: `${start + scrollTop / ratio}px`, height: `${length}px` });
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
}
