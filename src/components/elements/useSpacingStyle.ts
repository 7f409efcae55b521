import {
  componentMargin,
  componentPadding,
  type SpacingStep,
  screenPadding,
  spacing,
} from '#/constants/theme';

const STYLE_NAMES = [
  ['mt', 'marginTop'],
  ['mb', 'marginBottom'],
  ['my', 'marginVertical'],
  ['ml', 'marginLeft'],
  ['mr', 'marginRight'],
  ['mx', 'marginHorizontal'],
  ['ma', 'margin'],
  ['pt', 'paddingTop'],
  ['pb', 'paddingBottom'],
  ['py', 'paddingVertical'],
  ['pl', 'paddingLeft'],
  ['pr', 'paddingRight'],
  ['px', 'paddingHorizontal'],
  ['pa', 'padding'],
] as const;

/** A step of the spacing scale, or the usual distance at the edge of a screen or a component. */
type Space = SpacingStep | 'screen' | 'component';

/** The margins and paddings that every element takes by their short names. */
export type SpacingProps = {
  [Name in (typeof STYLE_NAMES)[number][0]]?: Space | null | false;
};

function lengthOf(space: Space, isMargin: boolean) {
  if (space === 'screen') return screenPadding;
  if (space === 'component') return isMargin ? componentMargin : componentPadding;
  return spacing[space];
}

/** Parts an element's spacing from its other props and makes a style of it. */
export function useSpacingStyle<Props extends SpacingProps>(props: Props) {
  const { mt, mb, my, ml, mr, mx, ma, pt, pb, py, pl, pr, px, pa, ...rest } = props;
  const spaces = { mt, mb, my, ml, mr, mx, ma, pt, pb, py, pl, pr, px, pa };
  const style: { [Name in (typeof STYLE_NAMES)[number][1]]?: number } = {};
  for (const [name, styleName] of STYLE_NAMES) {
    const space = spaces[name];
    // A step of 0 is a space too.
    if (space || space === 0) style[styleName] = lengthOf(space, styleName.startsWith('margin'));
  }
  return [style, rest] as const;
}
