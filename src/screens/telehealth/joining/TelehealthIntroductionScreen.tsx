import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { PRODUCTS } from '#/constants/telehealthCatalogue';
import { color } from '#/constants/theme';
import { navigate } from '#/routing/navigate';
import { ServicesCarousel } from '../ServicesCarousel';

const BENEFITS = [
  'Discreet online consultations',
  '4hr medication delivery available',
  'Ongoing care team support',
];

export const TelehealthIntroductionScreen = () => (
  <Page preset="scroll" unsafe={false} py={5}>
    <Col.C>
      <Icon type="image" name="nolu-logo-v2" width={90} height={36} aria-label="Nolu" />
      <Icon type="image" name="monitor" size={140} my={4} />
      <Text variant="title" textAlign="center" text="Healthcare at your fingertips" />
      <Text
        textAlign="center"
        color={color.textSecondary}
        mt={2}
        text="With Nolu, you can now stay on top of your health in a way that’s convenient, affordable & discreet "
      />
      <CheckedLines lines={BENEFITS} my={5} />
    </Col.C>
    <ServicesCarousel products={PRODUCTS} />
    <Button
      title="Get Started"
      onPress={() => navigate('SCREEN_TELEHEALTH_INTRODUCTION_START')}
      my={5}
    />
    <Text textAlign="center" color={color.textSecondary}>
      {'Have any questions? '}
      <TextLink text="Check our FAQs" onPress={() => navigate('SCREEN_FAQ_WEBVIEW')} />
    </Text>
  </Page>
);
