export type StepSliderProps = {
  label: string;
  /** The stops are the whole numbers from 0 to this one. */
  maximum: number;
  value: number;
  onChange: (value: number) => void;
};
