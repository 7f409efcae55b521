import { useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { animateTo } from '#/platform/motion';
import { Loading } from '../status/Loading';

type RemoteImageProps = {
  uri: string;
  alt: string;
  resizeMode?: 'contain' | 'cover';
  /** Gives the picture its size. */
  style: StyleProp<ViewStyle>;
};

/** A picture that shows a spinner until it has loaded, and then fades in. */
export function RemoteImage({ uri, alt, resizeMode = 'contain', style }: RemoteImageProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isLoading, setIsLoading] = useState(true);

  function reveal() {
    setIsLoading(false);
    animateTo(opacity, 1).start();
  }

  return (
    <View style={[styles.frame, style]}>
      <Animated.Image
        source={{ uri }}
        alt={alt}
        aria-label={alt}
        resizeMode={resizeMode}
        onLoadEnd={reveal}
        style={[StyleSheet.absoluteFill, { opacity }]}
      />
      {isLoading && <Loading style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
