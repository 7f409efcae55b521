import { isRejected, type UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { useAppDispatch } from '#/store';
import { inBackground, isInBackground } from '#/store/background';
import type { RejectedPayload } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';

export type Fetch = Omit<ReturnType<typeof useFetch>, 'result'>;

/**
 * Sends a request when the component mounts, and again when `args` or `trigger` change; without
 * `args` it sends nothing. Show stored data whatever this returns: it only tells why there is none.
 */
export function useFetch<Args extends object, Result extends UnknownAction>(
  request: (args: Args) => AppThunk<Promise<Result>>,
  args: Args | false | '' | 0 | undefined,
  trigger?: unknown,
) {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState({ isQuiet: false });
  const [response, setResponse] = useState<{ argsJson: string; result: Result }>();
  // Compared by value, so that callers can pass an object literal.
  const argsJson = args ? JSON.stringify(args) : undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: `trigger` and a retry send it again.
  useEffect(() => {
    if (!argsJson) return;
    let isCurrent = true;
    const send = () => dispatch(request(JSON.parse(argsJson)));
    (attempt.isQuiet ? inBackground(send) : send()).then((result) => {
      if (isCurrent) setResponse({ argsJson, result });
    });
    return () => {
      isCurrent = false;
      setResponse(undefined);
    };
  }, [dispatch, request, argsJson, trigger, attempt]);

  const result = response?.argsJson === argsJson ? response?.result : undefined;
  const failure = isRejected(result) ? result : undefined;
  return {
    isLoading: argsJson !== undefined && !result,
    hasFailed: failure !== undefined,
    /** The server has no such record. */
    isGone: (failure?.payload as RejectedPayload | undefined)?.errStatusCode === 404,
    /** For responses that the store doesn't keep. */
    result,
    retry: () => setAttempt({ isQuiet: isInBackground() }),
  };
}
