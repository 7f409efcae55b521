let isRunning = false;

/**
 * Runs a refresh that the user hasn't asked for. The requests that it sends before its first `await`
 * fail without a message, because the page still has its content.
 */
export function inBackground<Result>(refresh: () => Result): Result {
  const wasRunning = isRunning;
  isRunning = true;
  try {
    return refresh();
  } finally {
    isRunning = wasRunning;
  }
}

export const isInBackground = () => isRunning;
