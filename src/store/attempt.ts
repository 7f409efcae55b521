import { report } from './report';
import { SIGNED_OUT } from './signOut';

const PATIENCE = 2_000;

/** Does a step that must not hold up what comes after it: its failure is reported, and the wait for it is short. */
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
  const patience = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, PATIENCE);
  });
  await Promise.race([run(), patience]).finally(() => clearTimeout(timer));
}
