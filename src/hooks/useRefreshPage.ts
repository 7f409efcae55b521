import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { type RefreshedScreen, refreshRegistry } from '#/store/refreshRegistry';

/** Reloads what is due whenever the screen comes to the front. */
export const useRefreshPage = (key: RefreshedScreen) =>
  useFocusEffect(
    // React Navigation runs the effect again for each new function.
    useCallback(() => {
      if (refreshRegistry.shouldUpdate(key)) refreshRegistry.fire(key);
    }, [key]),
  );
