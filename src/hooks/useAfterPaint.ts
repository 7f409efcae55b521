import { startTransition, useEffect, useState } from 'react';

/** False until the first render with `hasContent` has been painted. For content that starts off screen. */
export function useAfterPaint(hasContent = true) {
  const [isPainted, setIsPainted] = useState(false);

  useEffect(() => {
    if (!hasContent) return;
    // The first callback runs before the paint.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => startTransition(() => setIsPainted(true)));
    });
    return () => cancelAnimationFrame(frame);
  }, [hasContent]);

  return isPainted;
}

/** The cards of a row or list that fit on a phone; all of them once those have been painted. */
export function useFirstCards<Card>(cards: readonly Card[], count: number) {
  return useAfterPaint(cards.length > 0) ? cards : cards.slice(0, count);
}
