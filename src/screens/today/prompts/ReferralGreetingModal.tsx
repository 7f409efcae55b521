import { useWindowDimensions } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { trackEvent } from '#/platform/analytics';
import { isMotionReduced } from '#/platform/motion';
import { useAppDispatch } from '#/store';
import { setShowGuidelineOverlay } from '#/store/ui';
import { PromptDialog } from './PromptDialog';
import type { PromptProps } from './types';

/** Introduces the referral rewards, then points at Today's referral card. */
export function ReferralGreetingModal({ scrollRef, onClose }: PromptProps) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();

  function next() {
    onClose();
    dispatch(setShowGuidelineOverlay({ value: true }));
    trackEvent('open_referral_greeting');
    // In a low window, a third of its height would leave the card out of view.
    const y = Math.max(height / 3, 800 - height);
    scrollRef.current?.scrollTo({ y, animated: !isMotionReduced() });
  }

  return (
    <PromptDialog
      title={'\u{1F4AB}\uFE0F Rewards Await!'}
      text="Show care for your friends and loved ones by sharing the Nolu app with them! When they sign up, you get points towards a Nolu reward."
    >
      <Button title="Next" onPress={next} />
    </PromptDialog>
  );
}
