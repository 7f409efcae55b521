import { useDebounce } from './useDebounce';

/** True while a wait has lasted for the given time, so that a fast response shows no spinner. */
export const useIsSlow = (isWaiting: boolean, milliseconds: number) =>
  useDebounce(isWaiting, milliseconds) && isWaiting;
