import { useEffect } from 'react';
import { useAppDispatch } from '#/store';
import { setIsFlashDisabled } from '#/store/ui';

/** Suppresses flash messages for failed requests while mounted, for screens that show errors inline. */
export function useDisableFlashMsg() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    dispatch(setIsFlashDisabled(true));
    return () => {
      dispatch(setIsFlashDisabled(false));
    };
  }, [dispatch]);
}
