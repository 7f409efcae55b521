import { useState } from 'react';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import type { Rules } from '#/utils/validation';

/** A form that is checked when she sends it, and from then on with every letter, until all is well. */
export function useCheckedForm<Inputs extends object>(
  initial: Inputs,
  rules: Rules<Inputs>,
  options: { hasPagination?: boolean } = {},
) {
  const [wasSent, setWasSent] = useState(false);
  const { inputs, setInputs, validation } = useInput(initial, {
    ...options,
    rules,
    realtimeCheckError: wasSent,
  });
  const { addValidationMessage } = useNotification();

  return {
    inputs,
    setInputs,
    errorOf: (field: keyof Inputs) => validation.errors?.[field]?.[0],
    /** Whether it may be sent; if not, she is told why. */
    check() {
      setWasSent(true);
      const errors = validation.getErrors();
      if (errors) addValidationMessage(errors);
      return !errors;
    },
  };
}
