import { View } from 'react-native';
import type { PagerPageProps } from './PagerPage.types';

/** Screen readers see only the current page. */
export const PagerPage = ({ width, isCurrent, children }: PagerPageProps) => (
  <View aria-hidden={!isCurrent} style={{ width, height: '100%' }}>
    {children}
  </View>
);
