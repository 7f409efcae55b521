import { StyleSheet } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import type { RoleName } from '#/records/community';

type AuthorBadgesProps = {
  roleName: RoleName;
  /** She started the topic. */
  isAuthor: boolean;
  /** Named in a doctor's badge. */
  country?: string;
};

export function AuthorBadges({ roleName, isAuthor, country }: AuthorBadgesProps) {
  const badges = [
    isAuthor && 'Author',
    roleName === 'Doctor' && (country ? `Nolu Doctor (${country})` : 'Nolu Doctor'),
    roleName === 'Moderator' && 'Moderator',
  ].filter((badge) => badge !== false);

  return (
    <Row.L style={styles.row}>
      {badges.map((badge) => (
        <Text
          key={badge}
          weight="semiBold"
          color={palette.white}
          text={badge}
          style={styles.badge}
        />
      ))}
    </Row.L>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', columnGap: spacing[1] },
  badge: {
    overflow: 'hidden',
    marginTop: 2,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 4,
    fontSize: 11,
    backgroundColor: color.primaryBackground,
  },
});
