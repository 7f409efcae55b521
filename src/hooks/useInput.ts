import { useState } from 'react';
import { type Errors, findErrors, type Rules } from '#/utils/validation';
import { useNotification } from './useNotification';

type Page = { page?: number; limit?: number };
type Form<Inputs> = { edits: Partial<Inputs & Page>; errors?: Errors<Inputs> };

type Options<Inputs> = {
  rules?: Rules<Inputs>;
  /** Every change resets `page` to 1, unless it sets the page or limit itself. */
  hasPagination?: boolean;
  /** Validates on every change instead of on demand. */
  realtimeCheckError?: boolean;
  /** For a form that outlasts its page: stores the changes, which then come back in `initial`. */
  keepChanges?: (patch: Partial<Inputs>) => void;
};

/** Removes the messages of corrected fields, and adds none. */
function keepErrors<Inputs>(shown: Errors<Inputs>, found: Errors<Inputs> | undefined) {
  const left: Errors<Inputs> = {};
  for (const field in shown) if (found?.[field]) left[field] = found[field];
  return Object.keys(left).length > 0 ? left : undefined;
}

/**
 * Form values and their validation errors. Fields that she has not changed follow `initial`: a page
 * that she has left and opened again may get her earlier change only now.
 */
export function useInput<Inputs extends object>(
  initial: Inputs,
  { rules, hasPagination = true, realtimeCheckError = false, keepChanges }: Options<Inputs> = {},
) {
  const [{ edits, errors }, setForm] = useState<Form<Inputs>>({ edits: {} });
  const inputs: Inputs & Page = { ...initial, ...edits };
  const { dismissMessage } = useNotification();
  const check = (values: Inputs) => rules && findErrors(values, rules);

  return {
    inputs,
    setInputs(patch: Partial<Inputs & Page>) {
      const resetsPage = hasPagination && !patch.page && !patch.limit;
      // The message that listed the errors goes with the last of them.
      if (errors && !check({ ...inputs, ...patch })) dismissMessage();
      setForm((form) => {
        const changed = { ...form.edits, ...patch, ...(resetsPage && { page: 1, limit: 100 }) };
        const found = check({ ...initial, ...changed });
        const shown = realtimeCheckError ? found : form.errors && keepErrors(form.errors, found);
        return { edits: keepChanges ? {} : changed, errors: shown };
      });
      keepChanges?.(patch);
    },
    resetInput: () => setForm((form) => ({ ...form, edits: {} })),
    validation: {
      errors,
      /** Validates the form (or the given values); returns undefined if valid. */
      getErrors(values: Inputs = inputs) {
        const found = check(values);
        if (rules) setForm((form) => ({ ...form, errors: found }));
        return found;
      },
    },
  };
}
