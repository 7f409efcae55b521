import { useNavigation, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';

/** The questions that she has stepped back from, by their keys. */
const left = new Set<string>();

/**
 * A browser's way forward opens a page again that she has left. Her answers there, and the way that they
 * decided, are gone by then: she stays where she is, and "Continue" leads on.
 */
export function BlockForwardNavigation({ children }: PropsWithChildren) {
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
