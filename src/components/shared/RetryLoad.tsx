import { StatusNote } from '#/components/elements/status/StatusNote';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import type { AppThunk } from '#/store/ThunkApi';

type RetryLoadProps = {
  load: { typePrefix: string } & (() => AppThunk<unknown>);
  /** Completes "We couldn't load …". */
  what: string;
};

/** Offers a retry while the last attempt at one of the tracker's requests, whoever sent it, has failed. */
export function RetryLoad({ load, what }: RetryLoadProps) {
  const dispatch = useAppDispatch();
  const { error } = useRequestState(load);
  if (!error) return null;
  return <StatusNote text={`We couldn't load ${what}.`} onRetry={() => dispatch(load())} />;
}
