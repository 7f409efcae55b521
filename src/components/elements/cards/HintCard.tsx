import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, palette } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon, type IconProps } from '../icons/Icon';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';
import { Card } from './Card';

type HintCardProps = SpacingProps & {
  iconProps: IconProps;
  title?: string;
  description?: string;
  /** The hint's position, for "page of total". */
  page?: number;
  total?: number;
  onPressNext?: () => void;
  bgColor?: string;
  iconBgColor?: string;
  iconContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** An icon with a hint, optionally pressable. */
export function HintCard({
  iconProps,
  title,
  description,
  page,
  total,
  onPressNext,
  bgColor = palette.white,
  iconBgColor = palette.cream,
  iconContainerStyle,
  containerStyle,
  ...spacing
}: HintCardProps) {
  const content = (
    <>
      <View style={[styles.bubble, { backgroundColor: iconBgColor }, iconContainerStyle]}>
        <Icon width={25} height={25} size={25} {...iconProps} />
      </View>
      <View style={styles.text}>
        {title ? <Text weight="semiBold">{title}</Text> : null}
        {description ? (
          <Text variant="small" mt={1}>
            {description}
          </Text>
        ) : null}
        {page && total ? (
          <Text alignSelf="flex-end" color={palette.fadedJade} style={styles.count}>
            {`${page}/${total}`}
          </Text>
        ) : null}
      </View>
      {onPressNext && <Icon name="right" size={20} />}
    </>
  );
  return (
    <Card
      py={2}
      containerStyle={[styles.card, { backgroundColor: bgColor }, containerStyle]}
      {...spacing}
    >
      {onPressNext ? (
        <Touchable onPress={onPressNext} style={styles.row}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { boxShadow: `3px 5px 6px ${color.shadow}` },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  bubble: { borderRadius: 24, padding: 8 },
  text: { flex: 1 },
  count: { fontSize: 8 },
});
