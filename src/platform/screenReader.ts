/** A phone's screen reader goes to a new page by itself. */
export const focusPageHeading = () => undefined;
