import { useState } from 'react';
import type { Rules } from '#/utils/validation';
import { useInput } from './useInput';
import { useNotification } from './useNotification';

type Texts = Record<string, string | undefined>;

/** A form that validates on submit, and on every change after that. */
export function useValidatedForm<Inputs extends Texts>(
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
  const { addValidationMessage, dismissMessage } = useNotification();
  const errorOf = (name: keyof Inputs) => validation.errors?.[name]?.[0];

  return {
    inputs,
    setInputs,
    errorOf,
    /** Props that bind a text field to an input. */
    fieldOf: (name: keyof Inputs) => ({
      value: inputs[name] ?? '',
      onChangeText: (text: string) => setInputs({ [name]: text } as Partial<Inputs>),
      errorMessage: errorOf(name),
    }),
    /** Returns whether the form is valid, and shows its errors if not. */
    check() {
      setWasSent(true);
      const errors = validation.getErrors();
      if (errors) addValidationMessage(errors);
      else dismissMessage();
      return !errors;
    },
  };
}
