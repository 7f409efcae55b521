import { color } from '#/constants/theme';
import type { StepSliderProps } from './StepSlider.types';

/** The slider package ignores the keyboard in a browser. */
export const StepSlider = ({ label, maximum, value, onChange }: StepSliderProps) => (
  <input
    type="range"
    aria-label={label}
    min={0}
    max={maximum}
    value={value}
    onChange={({ target }) => onChange(target.valueAsNumber)}
    style={{ height: 44, margin: 0, outlineOffset: -6, accentColor: color.primaryBackground }}
  />
);
