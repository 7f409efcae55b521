import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { tabMemory } from '#/platform/tabMemory';

/** A page's state, which in a browser survives a reload of the tab. */
export function useTabState<Value>(name: string, getInitial: () => Value) {
  const key = `${useRoute().key} ${name}`;
  const state = useState(() => (tabMemory.get(key) as Value | undefined) ?? getInitial());
  const readLatest = useEffectEvent(() => state[0]);
  useEffect(() => tabMemory.keep(key, () => readLatest()), [key]);
  return state;
}
