import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { animateTo } from '#/platform/motion';
import { updates } from '#/platform/updates';
import { LoadingDots } from './LoadingDots';
import { StartPage } from './StartPage';

const DOTS = ['#456762', '#ecc9ac', '#b2bfb3', '#f1eee4'];
/** Progress is only shown after this delay. */
const PROGRESS_DELAY_MS = 5_000;

/** Shown while an over-the-air update downloads. */
export function InstallingUpdate() {
  const progress = updates.useDownloadProgress();
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const appearing = animateTo(opacity, 1, { delay: PROGRESS_DELAY_MS, duration: 2_000 });
    appearing.start();
    return () => appearing.stop();
  }, [opacity]);

  return (
    <StartPage>
      <Icon type="image" name="nolu-logo-v2" width={90} height={40} containerStyle={styles.logo} />
      <LoadingDots colors={DOTS} spacing={6} />
      <Text variant="subtitle" style={styles.title}>
        Installing new updates...
      </Text>
      <Animated.View style={[styles.progress, { opacity }]}>
        <Text>Nearly there...</Text>
        <Text mt={2}>{Math.round(progress * 100)}%</Text>
      </Animated.View>
    </StartPage>
  );
}

const styles = StyleSheet.create({
  logo: { marginTop: 100, marginBottom: 150 },
  title: { marginTop: 50 },
  progress: { marginTop: 25, alignItems: 'center' },
});
