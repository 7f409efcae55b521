import { createContext, type RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** The scroll view of the questionnaire page. */
export const ScrollRefContext = createContext<RefObject<ScrollViewInstance | null> | undefined>(
  undefined,
);
