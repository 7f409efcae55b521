import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { type F5_LISTENERS, refreshRegistry } from '#/store/refreshRegistry';

/** Reloads what is due whenever the screen comes to the front. */
export const useRefreshPage = (key: keyof typeof F5_LISTENERS) =>
  useFocusEffect(
    // React Navigation runs the effect again for each new function.
    useCallback(() => {
      if (refreshRegistry.shouldUpdate(key)) refreshRegistry.fire(key);
    }, [key]),
  );
