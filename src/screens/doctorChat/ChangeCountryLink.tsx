import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { navigate } from '#/routing/navigate';

export const ChangeCountryLink = () => (
  <Col.C mt={6}>
    <Text color={color.textSecondary} text="Not your region?" />
    <ButtonLink
      title="Change Country"
      onPress={() => navigate('SCREEN_PERSONAL_SETTING', { isFromDoctorChat: true })}
    />
  </Col.C>
);
