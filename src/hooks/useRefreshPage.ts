import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { type RefreshedScreen, refreshRegistry } from '#/store/refreshRegistry';

/** Runs the screen's pending refresh whenever it gains focus. */
export const useRefreshPage = (key: RefreshedScreen) =>
  useFocusEffect(
    // useFocusEffect needs a stable callback.
    useCallback(() => {
      if (refreshRegistry.shouldUpdate(key)) refreshRegistry.fire(key);
    }, [key]),
  );
