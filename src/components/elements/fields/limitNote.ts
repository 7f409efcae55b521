/** Says why a text goes no further, as a pasted one may have been cut. */
export const limitNote = (text = '', maxLength?: number) =>
  maxLength !== undefined && text.length >= maxLength
    ? `This field takes up to ${maxLength} characters.`
    : undefined;
