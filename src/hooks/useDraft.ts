import { useAppDispatch, useAppSelector } from '#/store';
import type { Drafts } from '#/store/createDrafts';

/** A form's values over `initial`, which are still there when she leaves it and comes back. */
export function useDraft<Values extends object>(
  drafts: Drafts<Values>,
  key: string,
  initial: Values,
) {
  const dispatch = useAppDispatch();
  const { id, values } = useAppSelector((state) => drafts.get(state, key));
  return {
    values: { ...initial, ...values },
    /** The `draftId` of the request that sends it. */
    id,
    change: (changes: Partial<Values>) => dispatch(drafts.change(key, changes)),
    end: (sent?: Partial<Values>) => dispatch(drafts.end(key, sent)),
  };
}
