import { closingAnswer, hasChangedMethod, moveBack, moveOn, type Progress } from './progress';

const changed = { value: 'YES', label: 'Yes', icon: 'circle', isChangedMethod: true } as const;
const start: Progress = {
  steps: [{ key: 'STEP_1' }, { key: 'STEP_2', options: [changed] }, { key: 'A' }, { key: 'B' }],
  cursor: 1,
};

test('a targeted move records the choice, hands over its flags and can be undone', () => {
  const next = moveOn(start, { nextStep: 3, selectedOption: 'YES', preFilledAll: true }) ?? start;
  expect(next.steps[3]?.preFilledAll).toBe(true);
  expect(hasChangedMethod(next.steps)).toBe(true);
  expect(moveBack(next).cursor).toBe(1);
});

test.each([
  ['no target', 1, undefined, 2],
  ['step 0', 2, 0, 0],
  ['a step that does not exist', 1, 9, undefined],
  ['anywhere from the last step', 3, 1, undefined],
])('a move to %s', (_, cursor, nextStep, expected) => {
  expect(moveOn({ ...start, cursor }, { nextStep })?.cursor).toBe(expected);
});

test.each([
  ['THE_PILL', {}, []],
  ['THE_PILL', { preFilledAll: true }, [1, 2, 3]],
  ['THE_PILL', { preFilledAll: true, hiddenPrevPack: true }, [1, 2]],
  ['THE_PATCH', { preFilledAll: true, hiddenPrevPack: true }, [2]],
  ['THE_RING', { preFilledAll: true }, undefined],
])('the closing answer for %s with %j', (method, flags, expected) => {
  const dates = [1, 2, 3].map((value) => ({ value, label: '', isPreviousPack: value === 3 }));
  expect(closingAnswer(flags, dates, method)).toEqual(expected);
});
