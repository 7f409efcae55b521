import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '#/constants/theme';
import { SvgUri } from '#/platform/svg';
import { getColorByChar } from '#/utils/colors';
import { getShortName } from '#/utils/text';
import { Touchable } from '../buttons/Touchable';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Loading } from '../status/Loading';
import { useIsSlow } from '../status/useIsSlow';
import { Text } from '../text/Text';
import { medallionOf, Portrait } from './Portrait';

export type AvatarProps = SpacingProps & {
  uri?: string | null;
  /** The person's name. */
  title?: string;
  size: number;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

type PhotoProps = { uri: string; title: string; size: number };

/** A photo that loads faster shows no spinner. */
const SPINNER_DELAY_MS = 300;

/** Shows the initials until the photo has loaded. */
function Photo({ uri, title, size }: PhotoProps) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const hasSpinner = useIsSlow(state === 'loading' && title === '', SPINNER_DELAY_MS);
  return (
    <>
      {state !== 'loaded' && title !== '' && (
        <Text color={palette.lightGrey} maxFontSizeMultiplier={1} style={{ fontSize: size / 2.5 }}>
          {getShortName(title)}
        </Text>
      )}
      {hasSpinner && <Loading />}
      {state === 'failed' && title === '' && <Portrait size={size} />}
      {state !== 'failed' && (
        <Image
          source={{ uri }}
          resizeMode="contain"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

/** A round profile picture. */
export function Avatar({ uri, title = '', size, onPress, containerStyle, ...props }: AvatarProps) {
  const [spacingStyle] = useSpacingStyle(props);
  const isDrawing = uri?.toLowerCase().endsWith('svg') ?? false;
  // A light tint of the name's colour, so that the portrait stays visible.
  const ground = title === '' ? undefined : `${getColorByChar(title)}33`;

  const style = [
    styles.avatar,
    !isDrawing && styles.round,
    !uri && styles.borderless,
    spacingStyle,
    { width: size, height: size },
    containerStyle,
  ];
  const picture = () => {
    if (!uri) return <Portrait size={size} medallion={medallionOf(title)} ground={ground} />;
    if (!isDrawing) return <Photo key={uri} uri={uri} title={title} size={size} />;
    return <SvgUri uri={uri} width="100%" height="100%" fallback={<Portrait size={size} />} />;
  };
  if (onPress) {
    return (
      <Touchable aria-label={title || 'Profile'} onPress={onPress} style={style}>
        {picture()}
      </Touchable>
    );
  }
  return (
    <View role="img" aria-label={title || 'Profile'} style={style}>
      {picture()}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginVertical: 15,
    borderWidth: 0.5,
    borderColor: palette.lightGrey,
  },
  borderless: { borderWidth: 0 },
  round: { borderRadius: 1000, backgroundColor: palette.white },
});
