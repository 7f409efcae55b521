import { useState } from 'react';

/** What the value was before it last changed. @public */
export function usePrevious<Value>(value: Value) {
  const [seen, setSeen] = useState<{ current: Value; previous?: Value }>({ current: value });
  if (!Object.is(value, seen.current)) setSeen({ current: value, previous: seen.current });
  return seen.previous;
}
