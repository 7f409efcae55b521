import { useLayoutEffect, useRef } from 'react';
import type { PagerPageProps } from './PagerPage.types';

/** Screen readers and the Tab key reach only the current page. */
export function PagerPage({ width, isCurrent, children }: PagerPageProps) {
  const page = useRef<HTMLDivElement>(null);

  // The button that turned the page hands its focus to the pager.
  useLayoutEffect(() => {
    if (isCurrent || !page.current?.contains(document.activeElement)) return;
    page.current.closest<HTMLElement>('[role=group]')?.focus({ preventScroll: true });
  }, [isCurrent]);

  return (
    <div
      ref={page}
      inert={!isCurrent}
      aria-hidden={!isCurrent}
      style={{ display: 'flex', flexDirection: 'column', width, height: '100%' }}
    >
      {children}
    </div>
  );
}
