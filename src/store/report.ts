import { AppError } from './AppError';

/** Reports a non-fatal error, with a message for developers. */
export function report(error: unknown, debugMessage?: string) {
  new AppError(error, '', { debugMessage });
}
