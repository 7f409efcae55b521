import { Suspense, useEffect, useState } from 'react';
import { useAppSelector } from '#/store';
import { TodayLogModal } from './screens';

/** Today has drawn itself by then. */
const PRELOAD_AFTER_MS = 1_000;

/** The log sheet, over whichever page is open. Its code comes ahead of her first press on "Log". */
export function LogSheet() {
  const isWanted = useAppSelector(({ ui }) => ui.logModal.isShowingAt > 0);
  const [isHere, setIsHere] = useState(false);
  if (isWanted && !isHere) setIsHere(true);

  useEffect(() => {
    const timer = setTimeout(TodayLogModal.preload, PRELOAD_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    isHere && (
      <Suspense>
        <TodayLogModal />
      </Suspense>
    )
  );
}
