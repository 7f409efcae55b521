import { Suspense, useEffect, useState } from 'react';
import { useAppSelector } from '#/store';
import { getIsLogOpen } from '#/store/ui';
import { PRELOAD_AFTER_MS } from './lazyScreen';
import { TodayLogModal } from './screens';

/** The log sheet, over whichever page is open. It is made ready ahead of her first press on "Log". */
export function LogSheet() {
  const isWanted = useAppSelector(getIsLogOpen);
  const [isHere, setIsHere] = useState(false);

  useEffect(() => {
    const timer = setTimeout(
      async () => setIsHere(await TodayLogModal.preload()),
      PRELOAD_AFTER_MS,
    );
    return () => clearTimeout(timer);
  }, []);

  return (
    (isHere || isWanted) && (
      <Suspense>
        <TodayLogModal />
      </Suspense>
    )
  );
}
