import { nanoid } from '@reduxjs/toolkit';
import { useState } from 'react';

/**
 * Identifies the new record that the user is writing, for its request's `draftId`. Once she has
 * emptied the form, she is writing another one.
 */
export function useDraftId(isEmpty: boolean) {
  const [draft, setDraft] = useState({ id: '', isEmpty: true });
  if (draft.isEmpty !== isEmpty) setDraft({ id: nanoid(), isEmpty });
  return draft.id;
}
