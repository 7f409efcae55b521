export type LogTabProps = {
  day: string;
  /** The effect of a choice that is not submitted yet. */
  markUnsent: () => () => void;
  /** Closes the sheet, unless another tab has such a choice. Returns whether it did. */
  onSaved: () => boolean;
};
