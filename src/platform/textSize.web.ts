const DEFAULT_FONT_SIZE = 16;

/** The browser's text size setting, which React Native for Web ignores. */
export const browserFontScale =
  Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / DEFAULT_FONT_SIZE;
