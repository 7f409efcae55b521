import Slider from '@react-native-community/slider';
import { useState } from 'react';
import { color } from '#/constants/theme';
import type { StepSliderProps } from './StepSlider.types';

export function StepSlider({ label, maximum, value, onChange }: StepSliderProps) {
  const [isDragged, setIsDragged] = useState(false);
  return (
    <Slider
      aria-label={label}
      minimumValue={0}
      maximumValue={maximum}
      step={1}
      tapToSeek
      value={value}
      onValueChange={onChange}
      onSlidingStart={() => setIsDragged(true)}
      onSlidingComplete={() => setIsDragged(false)}
      thumbSize={isDragged ? 30 : 20}
      minimumTrackTintColor={color.primaryBackground}
      thumbTintColor={color.primaryBackground}
    />
  );
}
