/*
 * Shows the native slider over the whole numbers from 0 to maximum, both included; the caller
 * holds the value, and a tap on the track also sets it.
 */
import Slider from '@react-native-community/slider';
import { color } from '#/constants/theme';
import type { StepSliderProps } from './StepSlider.types';

export const StepSlider = ({ label, maximum, value, onChange }: StepSliderProps) => (
  <Slider
    aria-label={label}
    minimumValue={0}
    maximumValue={maximum}
    step={1}
    tapToSeek
    value={value}
    onValueChange={onChange}
    minimumTrackTintColor={color.primaryBackground}
    thumbTintColor={color.primaryBackground}
  />
);
