import { createContext, type RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** The scroll view of the questionnaire page. */
export const ScrollRefContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);
