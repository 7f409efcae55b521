import { useLayoutEffect, useRef } from 'react';
import { focusPagerPage } from '#/platform/keyboardFocus';
import type { PagerPageProps } from './PagerPage.types';

const PAGE = {
  display: 'flex',
  flexDirection: 'column',
  flex: '1 1 0',
  minWidth: 0,
  scrollSnapAlign: 'center',
} as const;

/** Screen readers and the Tab key reach only the current page. */
export function PagerPage({ isCurrent, takesFocus, children }: PagerPageProps) {
  const page = useRef<HTMLDivElement>(null);
  const wasCurrent = useRef(isCurrent);

  useLayoutEffect(() => {
    const isTurnedTo = isCurrent && !wasCurrent.current;
    wasCurrent.current = isCurrent;
    const pager = page.current?.closest<HTMLElement>('[role=group]');
    if (!isCurrent || !page.current || !pager) return;

    const { activeElement } = document;
    const isInOtherPage =
      activeElement !== pager &&
      pager.contains(activeElement) &&
      !page.current.contains(activeElement);
    if (!isInOtherPage && !(isTurnedTo && takesFocus)) return;
    if (!focusPagerPage(page.current)) pager.focus({ preventScroll: true });
  }, [isCurrent, takesFocus]);

  return (
    <div ref={page} inert={!isCurrent} aria-hidden={!isCurrent} style={PAGE}>
      {children}
    </div>
  );
}
