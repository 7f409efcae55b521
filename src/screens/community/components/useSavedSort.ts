import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import type { COMMENT_SORT_BY, GROUP_SORT_BY, TOPIC_SORT_BY } from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { useAppDispatch } from '#/store';
import { attempt } from '#/store/attempt';
import type { SortValue } from '../constants';

/** Restores a sort order from the device, and returns the function that changes and saves it. */
export function useSavedSort<Value extends SortValue>(
  key: typeof TOPIC_SORT_BY | typeof COMMENT_SORT_BY | typeof GROUP_SORT_BY,
  values: readonly Value[],
  setSort: (value: Value) => UnknownAction,
) {
  const dispatch = useAppDispatch();

  useEffect(() => {
    attempt('reading a sort order', async () => {
      const saved = await savedValues.get(key);
      const value = values.find((candidate) => candidate === saved);
      if (value) dispatch(setSort(value));
    });
  }, [dispatch, key, values, setSort]);

  return (value: Value) => {
    dispatch(setSort(value));
    attempt('saving a sort order', () => savedValues.set(key, value));
  };
}
