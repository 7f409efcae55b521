import Slider from '@react-native-community/slider';
import { useState } from 'react';
import { View } from 'react-native';
import { color } from '#/constants/theme';
import type { StepSliderProps } from './StepSlider.types';
import { sliderRole } from './sliderRole';

export function StepSlider({ label, maximum, value, onChange }: StepSliderProps) {
  const [isDragged, setIsDragged] = useState(false);
  const moveBy = (steps: number) => onChange(Math.min(Math.max(value + steps, 0), maximum));
  return (
    // VoiceOver can't move the native slider, which also ignores `aria-label`.
    <View
      accessible
      {...sliderRole}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={maximum}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
    >
      <Slider
        importantForAccessibility="no"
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
    </View>
  );
}
