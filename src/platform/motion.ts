import { AccessibilityInfo, Animated, Easing, Platform } from 'react-native';

let isReduced = false;
const setReduced = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(setReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);

/** Whether the system's reduced-motion setting is on. */
export const isMotionReduced = () => isReduced;

/** The app's standard timing animation: native driver on phones, instant with reduced motion. */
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
