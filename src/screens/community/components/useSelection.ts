import { useState } from 'react';

/** The item that a sheet or dialog is about. It outlasts `close`, for the closing animation. */
export function useSelection<Item>() {
  const [item, setItem] = useState<Item>();
  const [isOpen, setIsOpen] = useState(false);

  return {
    item,
    isOpen,
    open(selected: Item) {
      setItem(selected);
      setIsOpen(true);
    },
    close: () => setIsOpen(false),
  };
}
