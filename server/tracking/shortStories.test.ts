/** Plays a part of the short stories. `npm run stories` plays them all. */

import { DOSES } from './testDoses';
import { playShortStories, type Setting } from './testShortStories';
import { HABITS } from './testStory';

/** "2/8" is the second of eight parts. */
const [part = 1, parts = 1999] = process.env.STORIES_PART?.split('/').map(Number) ?? [];

const settings = DOSES.flatMap((method) => {
  const { patterns } = HABITS[method];
  return patterns.flatMap((pattern) => {
    const changes = [undefined, 'NONE' as const, ...patterns.filter((other) => other !== pattern)];
    return changes.map((inGap): Setting => ({ method, pattern, inGap }));
  });
});

test.each(settings)(
  '$method, $pattern, changed to $inGap',
  (setting) => {
    expect(playShortStories(setting, parts, part - 1)).toEqual([]);
  },
  1_200_000,
);
