import { range } from '#/utils/lists';
import { insightsFor } from './insightsFor';
import { TIPS } from './insightTexts';

const tipsOfAMonth = (method: string) =>
  range(0, TIPS.length).flatMap((day) =>
    insightsFor([], [], day, method).flatMap(({ insights }) => insights.map(({ name }) => name)),
  );

test('only who takes pills gets the tips on pills', () => {
  expect(tipsOfAMonth('MINI_PILL')).toContain('Sick after a pill');
  expect(tipsOfAMonth('THE_PATCH')).not.toContain('Sick after a pill');
  expect(tipsOfAMonth('THE_PATCH')).toContain('Keep water close');
});
