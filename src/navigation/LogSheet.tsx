import { Suspense, useEffect, useState } from 'react';
import { useAppSelector } from '#/store';
import { selectContraceptiveMethods } from '#/store/entities/contraceptiveMethods/contraceptiveMethods';
import { getIsLogOpen } from '#/store/ui';
import { PRELOAD_AFTER_MS } from './lazyScreen';
import { ChangeMethodModal, TodayLogModal } from './screens';

/** The log sheet, above any screen. It is preloaded so that the first press on "Log" is quick. */
export function LogSheet() {
  const isOpen = useAppSelector(getIsLogOpen);
  const { isChangeMethodOpen } = useAppSelector(selectContraceptiveMethods);
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    const timer = setTimeout(
      async () => setIsLoaded(await TodayLogModal.preload()),
      PRELOAD_AFTER_MS,
    );
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Suspense>{(isLoaded || isOpen) && <TodayLogModal />}</Suspense>
      <Suspense>{isChangeMethodOpen && <ChangeMethodModal />}</Suspense>
    </>
  );
}
