import { report } from './report';
import { SIGNED_OUT } from './signOut';

const TIMEOUT_MS = 2_000;

/** Runs a non-critical step: a failure is reported, and the caller waits only a short time for it. */
export async function attempt(name: string, step: () => unknown) {
  const run = async () => {
    try {
      await step();
    } catch (error) {
      if (error === SIGNED_OUT) throw error;
      report(error, `Failed: ${name}`);
    }
  };
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, TIMEOUT_MS);
  });
  await Promise.race([run(), timeout]).finally(() => clearTimeout(timer));
}
