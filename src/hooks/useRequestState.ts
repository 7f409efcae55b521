import { useAppSelector } from '#/store';
import type { RequestState } from '#/store/ui';

const NEVER_RUN: RequestState = {};

/** How a request stands: loading, or what went wrong. */
export const useRequestState = (request: { typePrefix: string }) =>
  useAppSelector((state) => state.ui.requests[request.typePrefix] ?? NEVER_RUN);
