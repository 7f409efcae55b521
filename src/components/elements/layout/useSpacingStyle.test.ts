import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

test.each<[string, SpacingProps, object]>([
  ['a step', { mt: 4, pa: 2, ma: 5 }, { marginTop: 12, padding: 8, margin: 16 }],
  ['no space at all', { mt: 0 }, { marginTop: 0 }],
  ['nothing', { mt: null, mb: false, ml: undefined }, {}],
  [
    "the screen's edge",
    { px: 'screen', my: 'screen' },
    { paddingHorizontal: 16, marginVertical: 16 },
  ],
  [
    "a component's edge",
    { py: 'component', mx: 'component' },
    { paddingVertical: 12, marginHorizontal: 4 },
  ],
])('%s becomes a style', (_, spacing, style) => {
  const props = { ...spacing, title: 'Save' };
  expect(useSpacingStyle(props)).toEqual([style, { title: 'Save' }]);
});
