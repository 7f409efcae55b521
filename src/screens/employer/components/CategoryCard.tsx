import { Image, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { cardRadius, spacing } from '#/constants/theme';
import { useColumnCount } from '../useColumnCount';

const PICTURE_SIZE = 50;

type CategoryCardProps = {
  label: string;
  /** The address of a picture, which is preferred to the icon. */
  source?: string;
  iconName?: IconName;
  onPress: () => void;
};

/** A tile of a grid; its parent has the style `tileGrid`. */
export function CategoryCard({ label, source, iconName, onPress }: CategoryCardProps) {
  const columns = useColumnCount();
  return (
    <FadeIn style={[styles.cell, { width: `${100 / columns}%` }]}>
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
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -spacing[4] / 2 },
  cell: { padding: spacing[4] / 2 },
  button: { flexGrow: 1, borderRadius: cardRadius },
  card: { flexGrow: 1, minHeight: 128, justifyContent: 'space-between', gap: spacing[2] },
  picture: { alignSelf: 'flex-end', width: PICTURE_SIZE, height: PICTURE_SIZE },
});

export const tileGrid = styles.grid;
