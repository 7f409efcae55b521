import { AppError } from './AppError';

/** Reports a failure that the app goes on after; the words are for those who read the report. */
export function report(error: unknown, debugMessage?: string) {
  new AppError(error, '', { debugMessage });
}
