import { Image, StyleSheet, View } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, color, palette } from '#/constants/theme';
import { MEDIA_FILE_BASE_URL } from '#/store/media';

type PaymentCardProps = { name: string; number: string; variant?: 'green' };

/** The card has a fixed shape, so its text can grow only a little. */
const MAX_FONT_SCALE = 1.25;

/** A picture of a payment card that shows only the last digits of its number. */
export const PaymentCard = ({ name, number, variant = 'green' }: PaymentCardProps) => (
  <View style={styles.card}>
    <Image
      source={{ uri: `${MEDIA_FILE_BASE_URL}/telehealth/variant-${variant}.png` }}
      style={StyleSheet.absoluteFill}
    />
    <Col style={styles.holder}>
      <Text
        variant="subheading"
        color={palette.white}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        text={name}
      />
      <Text
        color={palette.white}
        mt={1}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={styles.number}
        text={`XXXX XXXX XXXX  ${number.slice(12)}`}
      />
    </Col>
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: '100%',
    aspectRatio: 1.83,
    overflow: 'hidden',
    borderRadius: cardRadius,
    backgroundColor: color.primaryBackground,
  },
  holder: { position: 'absolute', top: '50%', left: '15%' },
  number: { letterSpacing: 1 },
});
