const LETTER_COLORS = [
  '#FF6384',
  '#36A2EB',
  '#FFCE56',
  '#32A852',
  '#FF7119',
  '#991ee6',
  '#2f62c2',
  '#b0b0b0',
  '#b0afbd',
  '#fbb744',
  '#f4786c',
  '#77b2b5',
  '#8680c4',
  '#6387c8',
  '#16b2ad',
] as const;

const STAT_COLORS = ['#457672', '#F8DCC6', '#B2BFB3'] as const;

const pick = (colors: readonly [string, ...string[]], index: number) =>
  colors[index % colors.length] ?? colors[0];

/** The colour that stands for a name without a picture. */
export const getColorByChar = (text?: string) => pick(LETTER_COLORS, text?.charCodeAt(0) || 1);

export const getStatColorByIndex = (index: number) => pick(STAT_COLORS, index);
