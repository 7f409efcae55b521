import { useLayoutEffect, useRef } from 'react';
import type { PagerPageProps } from './PagerPage.types';

const PAGE = {
  display: 'flex',
  flexDirection: 'column',
  flex: '1 1 0',
  minWidth: 0,
  scrollSnapAlign: 'center',
} as const;

/** Screen readers and the Tab key reach only the current page. */
export function PagerPage({ isCurrent, children }: PagerPageProps) {
  const page = useRef<HTMLDivElement>(null);

  // The button that turned the page hands its focus to the pager.
  useLayoutEffect(() => {
    if (isCurrent || !page.current?.contains(document.activeElement)) return;
    page.current.closest<HTMLElement>('[role=group]')?.focus({ preventScroll: true });
  }, [isCurrent]);

  return (
    <div ref={page} inert={!isCurrent} aria-hidden={!isCurrent} style={PAGE}>
      {children}
    </div>
  );
}
