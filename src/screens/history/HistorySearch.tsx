import { useState } from 'react';
import { SearchBar } from '#/components/elements/SearchBar';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';

/** Looks for what she types once she pauses; an empty field looks for nothing. */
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
