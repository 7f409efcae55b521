import { findScrollArea } from './mouseSwipe';

const MIN_LENGTH = 20;

/**
 * Scrollbars that take room would narrow the pages and move what is centred. In browsers that have
 * such ones, a thumb at the app's edge replaces them, for the area under the pointer.
 */
export function addScrollThumb() {
  const thumb = document.createElement('div');
  thumb.className = 'scroll-thumb';
  document.documentElement.append(thumb);
  // Its own scrollbar shows how the browser draws them.
  if (thumb.clientWidth === thumb.offsetWidth) return thumb.remove();
  document.documentElement.classList.add('has-scroll-thumb');

  let area: HTMLElement | undefined;
  /** How far the area scrolls for each pixel that the thumb moves. */
  let ratio = 0;
  let grip = { clientY: 0, scrollTop: 0 };

  function draw() {
    thumb.hidden = !area || area.scrollHeight <= area.clientHeight;
    if (!area || thumb.hidden) return;
    const { scrollTop, scrollHeight, clientHeight } = area;
    const length = Math.max(MIN_LENGTH, clientHeight ** 2 / scrollHeight);
    ratio = (scrollHeight - clientHeight) / (clientHeight - length);
    // A reversed column counts upwards from its end.
    const isReversed = getComputedStyle(area).flexDirection === 'column-reverse';
    const start = area.getBoundingClientRect().top + (isReversed ? clientHeight - length : 0);
    Object.assign(thumb.style, { top: `${start + scrollTop / ratio}px`, height: `${length}px` });
  }
  const resizes = new ResizeObserver(draw);

  function follow({ target }: Event) {
    if (!(target instanceof Element) || !target.parentElement?.closest('body')) return;
    // Later, because Chrome loses a click if `pointerover` reads the layout.
    requestAnimationFrame(() => {
      area = findScrollArea(target, 'Height');
      resizes.disconnect();
      for (const part of [area, area?.firstElementChild]) if (part) resizes.observe(part);
      draw();
    });
  }
  addEventListener('pointerover', follow);
  addEventListener('scroll', follow, true);

  thumb.addEventListener('pointerdown', ({ pointerId, clientY }) => {
    grip = { clientY, scrollTop: area?.scrollTop ?? 0 };
    thumb.setPointerCapture(pointerId);
  });
  thumb.addEventListener('pointermove', ({ pointerId, clientY }) => {
    if (!area || !thumb.hasPointerCapture(pointerId)) return;
    area.scrollTop = grip.scrollTop + (clientY - grip.clientY) * ratio;
  });
  // Keeps the focus, and selects no text.
  thumb.addEventListener('mousedown', (event) => event.preventDefault());
}
