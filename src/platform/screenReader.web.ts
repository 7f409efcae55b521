/** By then the new page is there, and the old one has given up the focus. */
const PAGE_IS_THERE_MS = 300;

/** Leads a browser's screen reader, and the Tab key, to the heading of a new page. Who is on a tab stays there. */
export function focusPageHeading() {
  setTimeout(() => {
    if (document.activeElement !== document.body) return;
    const headings = [...document.querySelectorAll('h1')];
    const heading = headings.find(({ offsetParent }) => offsetParent !== null);
    heading?.setAttribute('tabindex', '-1');
    heading?.focus({ preventScroll: true });
  }, PAGE_IS_THERE_MS);
}
