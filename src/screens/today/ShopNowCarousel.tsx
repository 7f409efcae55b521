import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/Card';
import { Icon } from '#/components/elements/Icon';
import { toIconName } from '#/components/elements/icon/IconName';
import { Text } from '#/components/elements/Text';
import { Touchable } from '#/components/elements/Touchable';
import { TryAgain } from '#/components/elements/TryAgain';
import { USA_COUNTRY } from '#/constants/countries';
import { componentPadding, palette } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchProductsShopNow, getShopNowItems } from '#/store/entities/actionPlans/actionPlans';
import type { ShopNowItem } from '#/store/entities/actionPlans/types';
import { openLink } from '#/store/openLink';
import { CardRow } from './CardRow';

/** Analytics events by the product's name as the server sends it. */
const PRODUCT_EVENTS: Partial<Record<string, `click_shopNow_${string}`>> = {
  'Cranberry Drink Mix': 'click_shopNow_cranberryDrinkMix',
  'Daily Probiotic': 'click_shopNow_dailyProbiotic',
  'Gentle Wash': 'click_shopNow_gentleWash',
  'Cycle Vitamins': 'click_shopNow_cycleVitamins',
};

const fetchItems = () => fetchProductsShopNow({ countryCode: USA_COUNTRY });

/** Product links for users in the United States. */
export function ShopNowCarousel() {
  const dispatch = useAppDispatch();
  const items = useAppSelector(getShopNowItems);
  const { error } = useRequestState(fetchProductsShopNow);

  useEffect(() => {
    dispatch(fetchItems());
  }, [dispatch]);

  if (items.length === 0) {
    const retry = () => dispatch(fetchItems());
    return error ? <TryAgain text="We couldn't load the shop." onPress={retry} /> : null;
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
  async function open() {
    // Any other scheme would let the response start another app or run a script.
    if (!/^https:\/\//i.test(link)) return;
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
      <Touchable role="link" onPress={open} style={styles.tile}>
        <Text weight="semiBold" numberOfLines={3} text={name} />
        <Text variant="mini" text={description} />
        {icon ? (
          <Icon type="image" name={toIconName(icon)} size={80} containerStyle={styles.icon} />
        ) : null}
      </Touchable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  tile: { flexGrow: 1, width: 124, minHeight: 144, padding: componentPadding },
  icon: { alignSelf: 'center', marginTop: 'auto', marginBottom: -29 },
});
