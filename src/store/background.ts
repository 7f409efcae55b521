let isRunning = false;

/**
 * Runs what the user hasn't asked for, such as the refresh after a change. The requests that it sends
 * before its first `await` fail without a message.
 */
export function inBackground<Result>(run: () => Result): Result {
  const wasRunning = isRunning;
  isRunning = true;
  try {
    return run();
  } finally {
    isRunning = wasRunning;
  }
}

export const isInBackground = () => isRunning;
