import type { RootState } from './state';

/** Whether any of these requests is in flight. */
export const isLoading = ({ ui }: RootState, ...requests: { typePrefix: string }[]) =>
  requests.some(({ typePrefix }) => ui.requests[typePrefix]?.loading);
