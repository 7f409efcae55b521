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

/** A step of the spacing scale, or the standard screen or component padding. */
type Space = SpacingStep | 'screen' | 'component';

/** Shorthand margin and padding props, accepted by every element. */
export type SpacingProps = {
  [Name in (typeof STYLE_NAMES)[number][0]]?: Space | null | false;
};

function lengthOf(space: Space, isMargin: boolean) {
  if (space === 'screen') return screenPadding;
  if (space === 'component') return isMargin ? componentMargin : componentPadding;
  return spacing[space];
}

/** Splits the spacing props from the rest and converts them to a style. */
export function useSpacingStyle<Props extends SpacingProps>(props: Props) {
  const { mt, mb, my, ml, mr, mx, ma, pt, pb, py, pl, pr, px, pa, ...rest } = props;
  const spaces = { mt, mb, my, ml, mr, mx, ma, pt, pb, py, pl, pr, px, pa };
  const style: { [Name in (typeof STYLE_NAMES)[number][1]]?: number } = {};
  for (const [name, styleName] of STYLE_NAMES) {
    const space = spaces[name];
    // 0 is a valid step.
    if (space || space === 0) style[styleName] = lengthOf(space, styleName.startsWith('margin'));
  }
  return [style, rest] as const;
}
