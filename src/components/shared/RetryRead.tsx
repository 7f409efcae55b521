import { TryAgain } from '#/components/elements/status/TryAgain';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import type { AppThunk } from '#/store/ThunkApi';

type RetryReadProps = {
  request: { typePrefix: string };
  /** Sends the request again. */
  read: AppThunk<unknown>;
  /** Completes "We couldn't load …". */
  what: string;
};

/** Offers a retry while a request's last attempt has failed, and renders nothing otherwise. */
export function RetryRead({ request, read, what }: RetryReadProps) {
  const dispatch = useAppDispatch();
  const { error } = useRequestState(request);
  if (!error) return null;
  return <TryAgain text={`We couldn't load ${what}.`} onPress={() => dispatch(read)} />;
}
