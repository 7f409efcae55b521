import { useState } from 'react';
import { useDebounce } from '#/hooks/useDebounce';

const MAX_SEARCH_LENGTH = 100;

/** The props of a search field, and its text once she has paused. */
export function useSearch(placeholder: string, pauseMs = 300) {
  const [value, onChangeText] = useState('');
  const search = useDebounce(value.trim(), pauseMs);
  const field = {
    value,
    onChangeText,
    placeholder,
    'aria-label': placeholder,
    maxLength: MAX_SEARCH_LENGTH,
  };
  return { search, field };
}
