import type { ViewInstance } from 'react-native';

const zones = new Map<string, ViewInstance>();

/** A ref that lets the tours find and measure a view. On phones it needs `collapsable={false}`. */
export function tourZone(name: string) {
  let own: ViewInstance | null = null;
  return (view: ViewInstance | null) => {
    if (view) zones.set(name, view);
    // A screen that replaces this one may have mounted already.
    else if (zones.get(name) === own) zones.delete(name);
    own = view;
  };
}

export const findZone = (name: string) => zones.get(name);
