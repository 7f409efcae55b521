import { Image, StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { MEDIA_STORAGE_URL } from '#/store/media';
import { ConciergeButton } from '../chat/ConciergeButton';

const DEFAULT_LOGO = `${MEDIA_STORAGE_URL}/company_logos/default.png`;

const BENEFITS = [
  'Unlimited doctor chats',
  'Unlimited access to Nolu women’s health & wellness concierge service',
  'Discounted pricing for selected providers',
  'Flexi-benefit coverage for selected services',
];

export function MyBenefitScreen() {
  const { profilePictureUrl, $avatarPlaceholder, company } = useAppSelector(getCurrentUser);
  return (
    <LandscapePage
      footer={
        <>
          <Text variant="small" textAlign="center" mb={2}>
            Have a question regarding your benefits coverage?
          </Text>
          <ConciergeButton />
        </>
      }
    >
      <Col.T>
        <Text variant="title" color={color.textLighter} text="My Benefits" />
        <Avatar size={80} uri={profilePictureUrl} title={$avatarPlaceholder} />
        {company && <Text variant="subheading" textAlign="center" text={company.name} />}
        <Image
          source={{ uri: company?.logo || DEFAULT_LOGO }}
          resizeMode="contain"
          style={styles.logo}
        />
      </Col.T>
      <CheckedLines px={5} pt={7} weight="bold" lines={BENEFITS} />
    </LandscapePage>
  );
}

const styles = StyleSheet.create({ logo: { width: 110, height: 35, marginTop: spacing[2] } });
