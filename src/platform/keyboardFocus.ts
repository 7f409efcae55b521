/** Phones and their screen readers move to a new page themselves. */
export const focusPage = () => undefined;
export const keepFocus = () => undefined;
export const openDialog = (_id: string) => undefined;
export const focusPagerPage = (_page: unknown) => false;
export const focusFrame = (_frame: unknown) => undefined;
