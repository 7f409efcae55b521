import { useAppSelector } from '#/store';
import { selectContraceptiveMethods } from '#/store/entities/contraceptiveMethods/contraceptiveMethods';
import { getIsLogOpen } from '#/store/ui';
import { useIsPreloaded } from './lazyScreen';
import { ChangeMethodModal, TodayLogModal } from './screens';

/** The log sheet, above any screen. It is preloaded so that the first press on "Log" is quick. */
export function LogSheet() {
  const isOpen = useAppSelector(getIsLogOpen);
  const { isChangeMethodOpen } = useAppSelector(selectContraceptiveMethods);
  const isLoaded = useIsPreloaded(TodayLogModal);

  return (
    <>
      {(isLoaded || isOpen) && <TodayLogModal />}
      {isChangeMethodOpen && <ChangeMethodModal />}
    </>
  );
}
