import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { ProfileButton } from '#/components/shared/HeaderButtons';
import { color, palette } from '#/constants/theme';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { getGreetingMessage } from '#/utils/dates';

export function TelehealthHeader() {
  const { top } = useSafeAreaInsets();
  const { $displayName } = useAppSelector(getCurrentUser);
  const [greeting, setGreeting] = useState(getGreetingMessage);
  useAppForeground(() => setGreeting(getGreetingMessage()));

  return (
    <Col px="screen" style={{ paddingTop: top, backgroundColor: palette.white }}>
      <Row.LR py={5}>
        <Col.X>
          <Text variant="subheading" mb={1} numberOfLines={1} text={`Hi ${$displayName}`} />
          <Text
            variant="title"
            color={color.textLighter}
            maxFontSizeMultiplier={1.5}
            text={greeting}
          />
        </Col.X>
        <ProfileButton />
      </Row.LR>
    </Col>
  );
}
