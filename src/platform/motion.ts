import { AccessibilityInfo, Animated, Easing, Platform } from 'react-native';

let isReduced = false;
const setReduced = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the user asked her device to keep things still. */
export const isMotionReduced = () => isReduced;

/** Moves a value as everything in the app moves: on the device's UI thread, and at once where she wants it still. */
export const animateTo = (
  value: Animated.Value,
  toValue: number,
  { duration = 250, ...timing }: Partial<Animated.TimingAnimationConfig> = {},
) =>
  Animated.timing(value, {
    toValue,
    easing: Easing.out(Easing.cubic),
    ...timing,
    duration: isReduced ? 0 : duration,
    useNativeDriver: Platform.OS !== 'web',
  });
