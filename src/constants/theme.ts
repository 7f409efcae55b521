/** The app's colours by name. */
export const palette = {
  black: '#1d1d1d',
  white: '#ffffff',
  liteWhite: '#F2F2F2',
  offWhite: '#e6e6e6',
  orange: '#e3c597',
  orangeDarker: '#EB9918',
  lightOrange: '#CBAF99',
  lightGrey: '#939AA4',
  lighterGrey: '#CDD4DA',
  angry: '#c92a2a',
  outerSpace: '#2C4142',
  blackSecondary: '#586869',
  fadedJade: '#457672',
  innerBorder: '#2c41421a',
  liteOuter: '#2C4142CC',
  edward: '#2C414266',
  faded: '#2C4142BF',
  fadedMention: '#004642',
  fadedBgMention: '#c2d5d6',
  hookerGreen: '#4576724D',
  lightSilver: '#D9D9D9',
  blue: '#0366d6',
  danger: '#cc403b',
  info: '#5bc0de',
  warning: '#f0ad4e',
  cream: '#F1EEE4',
  skin: '#E7CBB1',
  lightestGrey: '#F7F8F7',
  fadedGrey: '#D2DBDA',
  karry: '#F8DCC6',
  blueMagenta: '#00000099',
  outerSpaceA01: 'rgba(44, 65, 66, 0.1)',
  outerSpaceA02: 'rgba(44, 65, 66, 0.2)',
  outerSpaceA03: 'rgba(44, 65, 66, 0.3)',
  outerSpaceA04: 'rgba(44, 65, 66, 0.4)',
  outerSpaceA06: 'rgba(44, 65, 66, 0.6)',
  outerSpaceA08: 'rgba(44, 65, 66, 0.8)',
  azure: '#EEF5F4',
  period: '#D07C69',
  antiqueWhiteA002: 'rgba(255, 237, 222, 0.02)',
  eggshell: 'rgba(245, 230, 217, 1)',
} as const;

/** Colours by purpose. */
export const color = {
  transparent: 'rgba(0, 0, 0, 0)',
  pageBackground: '#F8F6F0',
  primaryBackground: palette.fadedJade,
  secondaryBackground: palette.azure,
  selectedLabel: '#89C6A8',
  disabledBackground: `${palette.outerSpace}33`,
  shadow: palette.outerSpaceA01,
  voidBackground: '#DCDCDC',
  primary: palette.outerSpace,
  primaryDarker: palette.orangeDarker,
  line: 'rgba(58, 79, 92, 0.2)',
  text: palette.outerSpace,
  textSecondary: palette.blackSecondary,
  textLighter: palette.fadedJade,
  textReverse: palette.edward,
  textLink: palette.blue,
  dim: palette.lightGrey,
  error: palette.angry,
  unSelected: 'rgba(69, 118, 114, 0.1)',
} as const;

/** The spacing scale, indexed by step. */
export const spacing = [0, 4, 8, 10, 12, 16, 20, 24, 28, 32, 48, 64] as const;
export type SpacingStep = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11;

export const screenPadding = spacing[5];
export const componentPadding = spacing[4];
export const componentMargin = spacing[1];
export const cardRadius = 16;
/** The outline of a form field. */
export const fieldBox = {
  borderWidth: 1,
  borderRadius: 10,
  borderColor: color.line,
  backgroundColor: palette.white,
} as const;
/** Slightly under 1/7: on some phones rounding would otherwise wrap the last day. */
export const weekdayWidth = '14.285%';

/** The Inter font face for each weight. */
export const fontFaces = {
  100: 'Inter-Thin',
  200: 'Inter-Light',
  300: 'Inter-Light',
  400: 'Inter-Regular',
  500: 'Inter-Medium',
  600: 'Inter-SemiBold',
  700: 'Inter-Bold',
  800: 'Inter-ExtraBold',
  900: 'Inter-ExtraBold',
  normal: 'Inter-Regular',
  semiBold: 'Inter-SemiBold',
  bold: 'Inter-Bold',
} as const;
export type FontWeight = keyof typeof fontFaces;
