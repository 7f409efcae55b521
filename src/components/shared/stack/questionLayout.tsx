import { useNavigation, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { screenLayout } from './screenLayout';

/** Route keys of the questions that the user went back from. */
const left = new Set<string>();

/**
 * The browser's forward button can reopen a question after the answers before it were cleared.
 * This undoes that navigation, so that only the question before it moves forward.
 */
function BlockForwardNavigation({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [wasLeft] = useState(() => left.has(key));

  useEffect(() => {
    if (wasLeft) navigation.goBack();
    return navigation.addListener('beforeRemove', () => {
      left.add(key);
    });
  }, [key, navigation, wasLeft]);

  return wasLeft ? null : children;
}

/** For a page that may only be reached through the question before it. */
export const questionLayout = ({ children }: PropsWithChildren) =>
  screenLayout({ children: <BlockForwardNavigation>{children}</BlockForwardNavigation> });
