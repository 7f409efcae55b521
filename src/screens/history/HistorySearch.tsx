import { useState } from 'react';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';

/** A debounced search field; an empty field clears the search. */
export function HistorySearch({ onSearch }: { onSearch: (text?: string) => void }) {
  const [text, setText] = useState('');
  const searchSoon = useDebounceCallback(onSearch, 300);

  return (
    <SearchBar
      placeholder="Search..."
      value={text}
      onSearch={() => onSearch(text || undefined)}
      onChangeText={(typed) => {
        setText(typed);
        searchSoon(typed || undefined);
      }}
    />
  );
}
