import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Circle } from '#/components/elements/icons/Circle';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { palette, screenPadding } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import { appConfig } from '#/store/config';
import { openLink } from '#/store/openLink';

async function openStore() {
  if (await openLink(appConfig.marketplaceUrl, 'Open amazon store link err:')) {
    trackEvent('click_shopNow_products');
  }
}

/** Links to the shop on an online marketplace. */
export const StoreBanner = () => (
  <Row.LRC style={styles.banner}>
    <Circle color="#C5D1C6" style={styles.product}>
      <Icon type="image" name="amazon-products" size={30} />
    </Circle>
    <Text weight={600} color={palette.white} style={styles.offer} text="Now Available on Amazon" />
    <Button
      variant="white"
      fontSize={12}
      title="Shop Now"
      buttonStyle={{ minHeight: 44 }}
      onPress={openStore}
    />
  </Row.LRC>
);

const styles = StyleSheet.create({
  banner: {
    paddingVertical: 6,
    gap: 12,
    marginHorizontal: -screenPadding,
    paddingHorizontal: screenPadding,
    backgroundColor: palette.fadedJade,
  },
  product: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  offer: { flex: 1, fontSize: 16 },
});
