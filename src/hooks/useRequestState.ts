import { useAppSelector } from '#/store';
import type { RequestState } from '#/store/ui';

const NEVER_RUN: RequestState = {};

/** The loading and error state of a request. */
export const useRequestState = (request: { typePrefix: string }) =>
  useAppSelector((state) => state.ui.requests[request.typePrefix] ?? NEVER_RUN);
