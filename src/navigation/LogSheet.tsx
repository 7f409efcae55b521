import { Suspense, useState } from 'react';
import { useAppSelector } from '#/store';
import { TodayLogModal } from './screens';

/** The log sheet, over whichever page is open; it is there from her first press on "Log". */
export function LogSheet() {
  const isWanted = useAppSelector(({ ui }) => ui.logModal.isShowingAt > 0);
  const [isHere, setIsHere] = useState(false);
  if (isWanted && !isHere) setIsHere(true);

  return (
    isHere && (
      <Suspense>
        <TodayLogModal />
      </Suspense>
    )
  );
}
