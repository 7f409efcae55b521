import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { USA_COUNTRY } from '#/constants/countries';
import { componentPadding, palette } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { trackEvent } from '#/platform/analytics';
import type { ShopNowItem } from '#/records/actionPlans';
import { useAppSelector } from '#/store';
import { fetchProductsShopNow, getShopNowItems } from '#/store/entities/actionPlans/actionPlans';
import { openLink } from '#/store/openLink';
import { CardRow } from './CardRow';

/** Analytics events by the product's name as the server sends it. */
const PRODUCT_EVENTS: Partial<Record<string, `click_shopNow_${string}`>> = {
  'Cranberry Drink Mix': 'click_shopNow_cranberryDrinkMix',
  'Daily Probiotic': 'click_shopNow_dailyProbiotic',
  'Gentle Wash': 'click_shopNow_gentleWash',
  'Cycle Vitamins': 'click_shopNow_cycleVitamins',
};

/** How large a product's picture is drawn, and how far it is moved over the card's edges. */
const PICTURE = { size: 80, down: 29, right: 0 };
const SPECIAL_PICTURES: Partial<Record<string, typeof PICTURE>> = {
  'sn-shop-product-1': { size: 115, down: 33, right: 0 },
  'sn-shop-product-3': { size: 80, down: 33, right: 18 },
};

/** Product links for users in the United States. */
export function ShopNowCarousel() {
  const items = useAppSelector(getShopNowItems);

  const { hasFailed, retry } = useFetch(fetchProductsShopNow, { countryCode: USA_COUNTRY });

  if (items.length === 0) {
    return hasFailed && <StatusNote text="We couldn't load the shop." onRetry={retry} />;
  }
  return (
    <CardRow title="Shop Now">
      {items.map((item) => (
        <ShopNowCard key={item.name} {...item} />
      ))}
    </CardRow>
  );
}

function ShopNowCard({ name, description, icon, backgroundColor, link }: ShopNowItem) {
  const width = 124 * useFontScale(2);
  const { size, down, right } = SPECIAL_PICTURES[icon ?? ''] ?? PICTURE;

  async function open() {
    // Any other scheme would let the response start another app or run a script.
    if (!/^https?:\/\//i.test(link)) return;
    const isOpened = await openLink(link, 'Open amazon store link err:');
    const event = PRODUCT_EVENTS[name];
    if (isOpened && event) trackEvent(event);
  }

  return (
    <Card
      shadow={false}
      pa={0}
      containerStyle={[styles.card, { backgroundColor: backgroundColor || palette.white }]}
    >
      <Touchable role="link" onPress={open} style={[styles.tile, { width }]}>
        <Text weight="semiBold" numberOfLines={3} text={name} />
        <Text variant="mini" text={description} />
        {icon ? (
          <Icon
            type="image"
            name={icon}
            size={size}
            containerStyle={[styles.icon, { marginBottom: -down, left: right }]}
          />
        ) : null}
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  tile: { flexGrow: 1, minHeight: 144, padding: componentPadding },
  icon: { alignSelf: 'center', marginTop: 'auto' },
});
