import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { IconName } from '#/constants/IconName';
import { color } from '#/constants/theme';
import { isIos } from '#/platform/device';
import { Touchable } from '../buttons/Touchable';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { FontIcon, type FontName } from './FontIcon';
import { GlyphIcon } from './GlyphIcon';
import type { GlyphName } from './GlyphName';
import { PictureIcon } from './PictureIcon';

const GLYPH_SIZE = 30;
const PICTURE_SIZE = 20;
const TOUCH_SIZE = 44;

type Look = SpacingProps & {
  size?: number;
  /** Only pictures can be non-square. */
  width?: number;
  height?: number;
  /** Ignored by pictures. */
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Rendered over the icon, such as a badge. */
  children?: ReactNode;
};

/** The icon's accessibility props; decorative icons are hidden from screen readers. */
type Meaning =
  | { onPress?: undefined; 'aria-label'?: string }
  | { onPress: () => void; 'aria-label': string; disabled?: boolean };

type Drawing =
  | { type?: undefined; name: GlyphName }
  | { type: 'image'; name: IconName }
  | { type: FontName; name: string };

export type IconProps = Look & Meaning & Drawing;

function draw(icon: Drawing, width: number, height: number, iconColor?: string) {
  if (icon.type === 'image') return <PictureIcon name={icon.name} width={width} height={height} />;
  const look = { size: width, color: iconColor ?? color.primaryBackground };
  if (icon.type) return <FontIcon type={icon.type} name={icon.name} {...look} />;
  return <GlyphIcon name={icon.name} {...look} />;
}

/** One of the app's one-colour icons or pictures (`type="image"`), or an icon that the API names. */
export function Icon(props: IconProps) {
  const { size, containerStyle, children, onPress } = props;
  const [spacingStyle] = useSpacingStyle(props);
  const isPicture = props.type === 'image';
  const side = size ?? (isPicture ? PICTURE_SIZE : GLYPH_SIZE);
  const width = (isPicture && props.width) || side;
  const height = (isPicture && props.height) || side;

  const drawing = (
    <View style={[styles.drawing, { width, height }]}>
      {draw(props, width, height, props.color)}
    </View>
  );
  const style = [containerStyle, spacingStyle];
  if (!onPress) {
    const label = props['aria-label'];
    return (
      <View
        // VoiceOver reads no label without this. TalkBack does, and would leave a button for it.
        accessible={isIos && label !== undefined}
        role={label ? 'img' : undefined}
        aria-label={label}
        aria-hidden={!label}
        style={style}
      >
        {drawing}
        {children}
      </View>
    );
  }
  // Enlarge the touch target without changing the layout.
  const reach = Math.max(0, TOUCH_SIZE - Math.min(width, height)) / 2;
  return (
    <View style={style}>
      <Touchable
        aria-label={props['aria-label']}
        disabled={props.disabled}
        pressedScale={0.85}
        onPress={onPress}
        style={[styles.touched, { padding: reach, margin: -reach }]}
      >
        {drawing}
        {children}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  touched: { borderRadius: TOUCH_SIZE / 2 },
  drawing: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
