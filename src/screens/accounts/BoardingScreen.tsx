import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Carousel } from '#/components/elements/lists/Carousel';
import { AppVersion } from '#/components/shared/AppVersion';
import { palette, screenPadding, spacing } from '#/constants/theme';
import { useBackButtonHandler } from '#/hooks/useBackButtonHandler';
import { navigate } from '#/routing/navigate';
import { BoardingWallpaper } from './BoardingWallpaper';

const SLIDES = [
  {
    picture: 'nfw-bg1',
    text: 'Track contraceptive use, get reminders and unlock achievements to help you stay on track',
  },
  {
    picture: 'nfw-bg2',
    text: 'Track symptoms & health improvements and access action plans to assist your journey',
  },
  {
    picture: 'nfw-bg3',
    text: 'See a doctor online, access ongoing support and get your medication delivered within 4 hrs',
  },
  {
    picture: 'nfw-bg4',
    text: 'Receive personalized daily insights and tips to stay on top of your health and wellness',
  },
  {
    picture: 'nfw-bg5',
    text: 'Join our community forum to share tips, ask questions and connect with experts',
  },
] as const;

/** The estimated footer height, used until it is measured. */
const FOOTER_HEIGHT = 78;
const DOTS_HEIGHT = 48;

/** The onboarding slides, shown first to signed-out users. */
export function BoardingScreen() {
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [footerHeight, setFooterHeight] = useState(FOOTER_HEIGHT + insets.bottom);
  useBackButtonHandler();

  const slides = SLIDES.map(({ picture, text }) => (
    <BoardingWallpaper
      key={picture}
      name={picture}
      text={text}
      footerHeight={footerHeight + DOTS_HEIGHT}
    />
  ));

  return (
    <View style={styles.page}>
      <Carousel
        label="What Nolu does"
        slides={slides}
        isPlaying={isFocused}
        dotsBottom={footerHeight + spacing[6]}
      />
      <View style={[styles.logo, { top: insets.top + spacing[5] }]}>
        <Icon type="image" name="logo-white" width={80} height={40} aria-label="Nolu" />
      </View>
      <View
        style={styles.footer}
        onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      >
        <Button
          variant="white"
          type="outline"
          title="Continue"
          onPress={() => navigate('SCREEN_CHECK_EMAIL')}
        />
        <AppVersion isDisplayVersion={false} color={palette.white} />
        <BottomSafeAreaView />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.outerSpace },
  logo: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
  footer: {
    position: 'absolute',
    left: screenPadding,
    right: screenPadding,
    bottom: 0,
    paddingBottom: spacing[6],
  },
});
