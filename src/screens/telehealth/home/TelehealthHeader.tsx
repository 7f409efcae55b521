import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Greeting } from '#/components/shared/Greeting';
import { ProfileButton } from '#/components/shared/HeaderButtons';
import { palette } from '#/constants/theme';

export function TelehealthHeader() {
  const { top } = useSafeAreaInsets();
  return (
    <Col px="screen" style={{ paddingTop: top, backgroundColor: palette.white }}>
      <Row.LR py={5}>
        <Col.X>
          <Greeting />
        </Col.X>
        <ProfileButton />
      </Row.LR>
    </Col>
  );
}
