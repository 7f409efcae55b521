import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { screenPadding, spacing } from '#/constants/theme';
import { useFirstCards } from '#/platform/scheduling';
import type { CommunityGroup } from '#/records/community';
import { openGroup } from '../components/openGroup';
import { RoundPicture } from '../components/RoundPicture';

const CARD_WIDTH = 96;

export function GroupsCarousel({ groups }: { groups: CommunityGroup[] }) {
  const width = CARD_WIDTH * useFontScale(2);
  const shown = useFirstCards(groups, 4);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {shown.map((group) => (
        <Card key={group.id} pa={0}>
          <Touchable onPress={() => openGroup(group)} style={[styles.card, { width }]}>
            <RoundPicture uri={group.largeIcon} size={56} />
            <Text variant="small" weight={600} textAlign="center" numberOfLines={2}>
              {group.name}
            </Text>
          </Touchable>
        </Card>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing[3], paddingHorizontal: screenPadding, paddingVertical: spacing[2] },
  card: {
    alignItems: 'center',
    gap: spacing[1],
    minHeight: 112,
    paddingHorizontal: spacing[1],
    paddingTop: spacing[4],
    paddingBottom: spacing[2],
  },
});
