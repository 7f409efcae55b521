import { useEffect } from 'react';
import { useAppDispatch } from '#/store';
import { setIsFlashDisabled } from '#/store/ui';

/** While this screen is there, it shows failed requests itself instead of the top of the screen. */
export function useDisableFlashMsg() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    dispatch(setIsFlashDisabled(true));
    return () => {
      dispatch(setIsFlashDisabled(false));
    };
  }, [dispatch]);
}
