import { NRIC_LENGTH } from '#/constants/formOptions';

/** Says why a text goes no further, as a pasted one may have been cut. A full ID number is complete. */
export const limitNote = (text = '', maxLength = Number.POSITIVE_INFINITY) =>
  text.length >= maxLength && maxLength !== NRIC_LENGTH
    ? `This field takes up to ${maxLength} characters.`
    : undefined;
