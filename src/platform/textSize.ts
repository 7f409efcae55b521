/** Phones apply the system's text size to all text themselves. */
export const browserFontScale: number = 1;
