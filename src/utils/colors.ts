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
const TILE_COLORS = ['#D2D2D2', '#D7D0BC', '#E7CBB1', '#C2CDC4', '#D6E2E7', '#F1E8E4'] as const;
const TELEHEALTH_COLORS = ['#D7D7D7', '#F1EEE4', '#D6E2E7'] as const;
const ACTION_PLAN_COLORS = ['#F1EEE4', '#EEF5F4', '#EFF3F4'] as const;

const pick = (colors: readonly [string, ...string[]], index: number) =>
  colors[index % colors.length] ?? colors[0];

/** The avatar colour for a name. */
export const getColorByChar = (text?: string) => pick(LETTER_COLORS, text?.charCodeAt(0) || 1);

export const getStatColorByIndex = (index: number) => pick(STAT_COLORS, index);
export const getBgColorByIndex = (index: number) => pick(TILE_COLORS, index);
export const getBgColorTeleHealth = (index: number) => pick(TELEHEALTH_COLORS, index);
export const getBgColorActionPlanCarousel = (index: number) => pick(ACTION_PLAN_COLORS, index);
