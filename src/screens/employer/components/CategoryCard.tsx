import { Image, StyleSheet } from 'react-native';
import { Card } from '#/components/elements/Card';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Text } from '#/components/elements/Text';
import { Touchable } from '#/components/elements/Touchable';
import { cardRadius, spacing } from '#/constants/theme';
import { FadeIn } from './FadeIn';

const PICTURE_SIZE = 50;

type CategoryCardProps = {
  label: string;
  /** The address of a picture, which is preferred to the icon. */
  source?: string;
  iconName?: IconName;
  onPress: () => void;
};

/** A tile of a two-column grid; its parent has the style `tileGrid`. */
export const CategoryCard = ({ label, source, iconName, onPress }: CategoryCardProps) => (
  <FadeIn style={styles.cell}>
    <Touchable onPress={onPress} style={styles.button}>
      <Card pa={5} containerStyle={styles.card}>
        {source ? (
          <Image source={{ uri: source }} resizeMode="contain" style={styles.picture} />
        ) : (
          iconName && (
            <Icon
              type="image"
              name={iconName}
              size={PICTURE_SIZE}
              containerStyle={styles.picture}
            />
          )
        )}
        <Text weight={600} text={label} />
      </Card>
    </Touchable>
  </FadeIn>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -spacing[4] / 2 },
  cell: { width: '50%', padding: spacing[4] / 2 },
  button: { flexGrow: 1, borderRadius: cardRadius },
  card: { flexGrow: 1, minHeight: 128, justifyContent: 'space-between', gap: spacing[2] },
  picture: { alignSelf: 'flex-end', width: PICTURE_SIZE, height: PICTURE_SIZE },
});

export const tileGrid = styles.grid;
