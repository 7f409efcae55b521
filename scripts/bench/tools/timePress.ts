import type { Page } from '@playwright/test';

type Press = {
  role: 'button' | 'tab';
  /** The control's text. */
  name: string;
  /** A text that the press brings onto the page. */
  text: string;
};

/**
 * Presses a control and waits until a text is visible and no longer moving. Returns the elapsed
 * milliseconds and the server's share of them.
 */
export const timePress = (page: Page, press: Press) =>
  page.evaluate(async ({ role, name, text: awaited }) => {
    const controls = [...document.querySelectorAll<HTMLElement>(`[role=${role}]`)];
    const control = controls.findLast(({ textContent }) => textContent.endsWith(name));
    if (!control) throw new Error(`There is no ${role} "${name}"`);

    // Polling for frames before anything has changed would distort the measurement.
    const arrival = new Promise<Element>((resolve, reject) => {
      setTimeout(() => reject(new Error(`"${name}" did not show "${awaited}"`)), 20_000);
      new MutationObserver((_, observer) => {
        const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
        let text = texts.nextNode();
        while (text && text.nodeValue !== awaited) text = texts.nextNode();
        if (!text?.parentElement) return;
        observer.disconnect();
        resolve(text.parentElement);
      }).observe(document.body, { subtree: true, childList: true, characterData: true });
    });

    performance.clearResourceTimings();
    const start = performance.now();
    control.click();
    const element = await arrival;
    const arrived = performance.now();
    let end = start;
    let place: number | undefined;
    while (place === undefined || performance.now() - end < 100) {
      await new Promise(requestAnimationFrame);
      const next = element.getBoundingClientRect().y;
      // An animation that has not started yet would look like standstill.
      const willMove = document
        .getAnimations()
        .some(
          ({ pending, effect }) =>
            pending && effect instanceof KeyframeEffect && effect.target?.contains(element),
        );
      if (next !== place || willMove) end = performance.now();
      place = next;
    }

    // Only API responses that arrived before the text count, and parallel waits count once.
    const requests = (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name, responseEnd }) => name.includes('/api/') && responseEnd < arrived)
      .toSorted((a, b) => a.requestStart - b.requestStart);
    let served = 0;
    let countedUntil = 0;
    for (const { requestStart, responseStart } of requests) {
      served += Math.max(0, responseStart - Math.max(requestStart, countedUntil));
      countedUntil = Math.max(countedUntil, responseStart);
    }
    return { took: end - start, served };
  }, press);
