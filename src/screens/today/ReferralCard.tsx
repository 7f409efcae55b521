import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { HintCard } from '#/components/elements/cards/HintCard';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { setShowGuidelineOverlay } from '#/store/ui';

/** Opens the referral page. After the referral greeting, everything else on Today is dimmed. */
export function ReferralCard() {
  const dispatch = useAppDispatch();
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);
  // The overlay hides the tab bar, so it must end when Today is left.
  useFocusEffect(
    useCallback(() => () => dispatch(setShowGuidelineOverlay({ value: false })), [dispatch]),
  );

  return (
    <>
      {isOverlaid && (
        <Pressable
          role="button"
          aria-label="Close the guide"
          onPress={() => dispatch(setShowGuidelineOverlay({ value: false }))}
          style={styles.overlay}
        />
      )}
      <View style={styles.referral}>
        {isOverlaid && (
          <View style={styles.callout}>
            <Text variant="subheading" weight="bold" color={palette.white} textAlign="center">
              {'Click here to\nget started!'}
            </Text>
            <Icon type="image" name="guideline-refer" size={80} />
          </View>
        )}
        <HintCard
          iconProps={{ type: 'image', name: 'nolu-flag' }}
          title="Refer friends & earn rewards"
          description="Help your friends take control of their health!"
          bgColor={color.secondaryBackground}
          iconBgColor={palette.white}
          onPressNext={() => navigate('SCREEN_REFERRAL')}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: palette.blueMagenta },
  referral: { zIndex: 2, marginTop: spacing[5], marginHorizontal: spacing[5] },
  callout: {
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
    marginBottom: spacing[3],
    paddingLeft: spacing[5],
    borderRadius: 16,
    backgroundColor: palette.outerSpace,
    pointerEvents: 'none',
  },
});
