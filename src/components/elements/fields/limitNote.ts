/** Says why a text goes no further, as a pasted one may have been cut. In a short field, such as an ID number's, she sees that. */
export const limitNote = (text = '', maxLength = 0) =>
  maxLength >= 20 && text.length >= maxLength
    ? `This field takes up to ${maxLength} characters.`
    : undefined;
