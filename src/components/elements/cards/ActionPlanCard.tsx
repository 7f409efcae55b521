import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon, type IconProps } from '../icons/Icon';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';
import { useFontScale } from '../text/useFontScale';
import { Card } from './Card';

type ActionPlanCardProps = SpacingProps & {
  title: string;
  iconProps?: IconProps;
  iconPosition?: ViewStyle['justifyContent'];
  backgroundColor?: string;
  /** Rendered below the icon. */
  Element?: ComponentType;
  /** Without it the tile only illustrates. */
  onPress?: () => void;
};

const TILE_WIDTH = 100;

/** A small tile with a title and a large icon. */
export function ActionPlanCard({
  title,
  iconProps = { name: 'add-circle' },
  iconPosition = 'flex-end',
  backgroundColor = palette.white,
  Element,
  onPress,
  ...spacing
}: ActionPlanCardProps) {
  const style = [styles.tile, { width: TILE_WIDTH * useFontScale(2) }];
  const content = (
    <>
      <Text weight="semiBold" numberOfLines={3}>
        {title}
      </Text>
      <View style={[styles.icon, { justifyContent: iconPosition }]}>
        <Icon size={45} {...iconProps} />
      </View>
      {Element && <Element />}
    </>
  );
  return (
    <Card shadow={false} containerStyle={{ backgroundColor }} {...spacing}>
      {onPress ? (
        <Touchable onPress={onPress} style={style}>
          {content}
        </Touchable>
      ) : (
        <View style={style}>{content}</View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: { flexGrow: 1, minHeight: 120 },
  icon: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
});
