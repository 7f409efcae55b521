import { color } from '#/constants/theme';
import type { StepSliderProps } from './StepSlider.types';

/** An inline style can't reach the thumb, which grows while it is dragged. */
const THUMB_RULES = ['-webkit-slider-thumb', '-moz-range-thumb']
  .map((thumb) => `input[type=range]:active::${thumb} { transform: scale(1.5) }`)
  .join('\n');

/** The slider package ignores the keyboard in a browser. */
export const StepSlider = ({ label, maximum, value, onChange }: StepSliderProps) => (
  <>
    <style>{THUMB_RULES}</style>
    <input
      type="range"
      aria-label={label}
      min={0}
      max={maximum}
      value={value}
      onChange={({ target }) => onChange(target.valueAsNumber)}
      style={{ height: 44, margin: 0, outlineOffset: -6, accentColor: color.primaryBackground }}
    />
  </>
);
