// npm run stories [minutes]: checks the medical rules on all cores. Plays all harmless lives, lives with periods and short stories, and random ones for so long.
import { availableParallelism } from 'node:os';
import { start } from './processes.mjs';

const [minutes = '1'] = process.argv.slice(2);
const cores = availableParallelism();

/** Each core plays a part of its own. */
function play(_, core) {
  const env = {
    STORIES_PART: `${core + 1}/${cores}`,
    SEARCH_MINUTES: minutes,
    SEARCH_SEED: `${Date.now() + core}`,
  };
  const tests = ['harmlessLives', 'periodLives', 'shortStories', 'histories'];
  const child = start('jest', ['--runInBand', '--silent', ...tests], { env });
  return new Promise((resolve) => child.once('close', resolve));
}

const codes = await Promise.all(Array.from({ length: cores }, play));
process.exit(codes.some((code) => code !== 0) ? 1 : 0);
