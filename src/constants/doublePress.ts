/** The longest that the two presses of a double press are apart. */
export const DOUBLE_PRESS_MS = 600;

/** How far apart they are at most, in pixels. */
export const FINGERTIP = 24;
