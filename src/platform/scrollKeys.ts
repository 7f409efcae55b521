import { isMotionReduced } from './motion';
import { findScrollArea } from './mouseSwipe';
import { findPageArea } from './scrollThumb';

/** Keep the keys for themselves. */
const FIELDS = 'input, textarea, select, video, [contenteditable]';
const LINE = 40;
/** What stays in view when a page is turned. */
const OVERLAP = 0.125;

/** How far a key scrolls an area. */
function distanceOf({ key, shiftKey }: KeyboardEvent, { clientHeight, scrollHeight }: Element) {
  const page = clientHeight * (1 - OVERLAP);
  const distances: Partial<Record<string, number>> = {
    ' ': shiftKey ? -page : page,
    PageDown: page,
    PageUp: -page,
    ArrowDown: LINE,
    ArrowUp: -LINE,
    End: scrollHeight,
    Home: -scrollHeight,
  };
  return distances[key];
}

/**
 * Browsers scroll the area that holds the focus or was clicked. When neither is in one, as on the
 * first page and with the focus on a tab, the keys scroll the page.
 */
export function scrollByKey(event: KeyboardEvent) {
  const { key, target, defaultPrevented, altKey, ctrlKey, metaKey, repeat } = event;
  if (defaultPrevented || altKey || ctrlKey || metaKey || !(target instanceof HTMLElement)) return;
  const isPress = key === ' ' && target.tabIndex >= 0;
  if (isPress || target.matches(FIELDS)) return;
  const ownArea = findScrollArea(target, 'Height');
  // A low window scrolls the whole app, which is no page.
  if (ownArea && ownArea.id !== 'root') return;
  const area = findPageArea();
  const top = area && distanceOf(event, area);
  if (!top) return;
  event.preventDefault();
  area.scrollBy({ top, behavior: repeat || isMotionReduced() ? 'auto' : 'smooth' });
}
