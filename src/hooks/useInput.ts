import { useState } from 'react';
import { type Errors, findErrors, type Rules } from '#/utils/validation';

type Page = { page?: number; limit?: number };
type Form<Inputs> = { inputs: Inputs & Page; errors?: Errors<Inputs> };

type Options<Inputs> = {
  rules?: Rules<Inputs>;
  /** Every change leads back to the first page of what is searched, unless it names another. */
  hasPagination?: boolean;
  /** Checks at every change instead of on demand. */
  realtimeCheckError?: boolean;
};

/** What is typed into a form, and what is wrong with it. */
export function useInput<Inputs extends object>(
  initial: Inputs,
  { rules, hasPagination = true, realtimeCheckError = false }: Options<Inputs> = {},
) {
  const [{ inputs, errors }, setForm] = useState<Form<Inputs>>({ inputs: initial });
  const check = (values: Inputs) => rules && findErrors(values, rules);

  return {
    inputs,
    setInputs(patch: Partial<Inputs & Page>) {
      const startsAnew = hasPagination && !patch.page && !patch.limit;
      setForm((form) => {
        const changed = { ...form.inputs, ...patch, ...(startsAnew && { page: 1, limit: 100 }) };
        return { inputs: changed, errors: realtimeCheckError ? check(changed) : form.errors };
      });
    },
    resetInput: () => setForm((form) => ({ ...form, inputs: initial })),
    validation: {
      errors,
      /** Checks the form, or other values in its place; gives nothing when all is well. */
      getErrors(values: Inputs = inputs) {
        const found = check(values);
        if (rules) setForm((form) => ({ ...form, errors: found }));
        return found;
      },
    },
  };
}
