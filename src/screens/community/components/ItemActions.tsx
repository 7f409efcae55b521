import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '#/components/elements/buttons/Touchable';
import type { GlyphName } from '#/components/elements/icons/GlyphName';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color, spacing } from '#/constants/theme';
import { abbreviateNumber } from '#/utils/text';

type CountButtonProps = TouchableProps & {
  label: string;
  icon: IconName;
  count: number;
  size?: number;
};

export const CountButton = ({ label, icon, count, size = 18, ...props }: CountButtonProps) => (
  <Touchable aria-label={`${label}, ${count}`} {...props} style={styles.button}>
    <Icon type="image" name={icon} size={size} />
    <Text text={abbreviateNumber(count)} />
  </Touchable>
);

type LikeButtonProps = {
  item: { isLiked: boolean; statistic: { likeCount: number } };
  onPress: () => void;
  size?: number;
};

export const LikeButton = ({ item, ...props }: LikeButtonProps) => (
  <CountButton
    label={item.isLiked ? 'Unlike' : 'Like'}
    icon={item.isLiked ? 'liked-heart' : 'unliked-heart'}
    count={item.statistic.likeCount}
    {...props}
  />
);

type IconButtonProps = { label: string; name: GlyphName; onPress: () => void };

export const IconButton = ({ label, name, onPress }: IconButtonProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.button}>
    <Icon name={name} size={22} color={color.primary} />
  </Touchable>
);

export const MoreButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton label="More actions" name="ellipsis-horizontal" onPress={onPress} />
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[1],
    minWidth: 44,
    minHeight: 44,
    paddingHorizontal: spacing[1],
  },
});
