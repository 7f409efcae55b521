/** The longest that the two presses of a double press are apart. */
export const DOUBLE_PRESS_MS = 600;
