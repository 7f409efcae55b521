import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { PH_CONSULTATION_CATEGORY } from '#/constants/telehealth';
import { color } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import type { TelehealthProduct } from '#/records/telehealth';
import { getResetRouteToTelehealthProducts, resetMainStack } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { getTelehealthProducts } from '#/store/entities/telehealth/telehealthProducts';
import { setSelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { getBgColorTeleHealth } from '#/utils/colors';
import { getCountry } from '../selectors';
import { bookingProduct, getRefill } from './booking';
import { HowItWorks } from './HowItWorks';
import { NoProduct } from './NoProduct';
import { ProductLayout } from './ProductLayout';
import { isCovered } from './productKinds';
import { RelatedProducts } from './RelatedProducts';
import { productImageUrl, TelehealthImage } from './TelehealthImage';
import { useProductByKey } from './useProductByKey';

function RelatedServices({ product: { relatedProducts = [] } }: { product: TelehealthProduct }) {
  const navigation = useNavigation();
  const country = useAppSelector(getCountry);
  const products = useAppSelector(getTelehealthProducts) ?? [];

  function enterProduct(selectedProduct: TelehealthProduct) {
    if (country === PHILIPPINES_COUNTRY_CODE) {
      const [category = PH_CONSULTATION_CATEGORY] = selectedProduct.categories ?? [];
      resetMainStack(getResetRouteToTelehealthProducts(category));
    } else {
      navigation.dispatch(StackActions.push('SCREEN_TELEHEALTH_PRODUCT', { selectedProduct }));
    }
  }

  const cards = products
    .map((product, index) => ({
      title: product.label,
      description: product.shortDescription,
      image: product.imgRelatedProduct && productImageUrl(product.imgRelatedProduct),
      backgroundColor: getBgColorTeleHealth(index),
      onPress: () => enterProduct(product),
    }))
    .filter(({ title }) => relatedProducts.includes(title));
  return <RelatedProducts cards={cards} />;
}

/** A service, and the buttons that start its booking. */
export function TelehealthProductScreen() {
  const dispatch = useAppDispatch();
  const params = useParams<'SCREEN_TELEHEALTH_PRODUCT'>();
  const { found, fetch } = useProductByKey(params?.productKey);

  // Once for each key: a later refetch must not replace the product of a booking under way.
  const selectFound = useEffectEvent(() => dispatch(setSelectedProduct({ value: found })));
  const foundKey = found?.productKey;
  useEffect(() => {
    if (foundKey) selectFound();
  }, [foundKey]);

  const product = found ?? params?.selectedProduct;
  if (!product) return <NoProduct fetch={fetch} />;

  const { currencySymbol = '$', price, priceStarted } = product;
  const title = product.label || product.name || '';
  const fromPrice = `from ${currencySymbol}${price || ''}`;

  return (
    <ProductLayout
      picture={<TelehealthImage imgName={product.imgRelatedProduct} />}
      getGap={(pictureHeight) => pictureHeight - 100}
      title={title}
      price={<Text color={color.textLighter} text={isCovered(product) ? 'Covered' : fromPrice} />}
      buttons={
        <>
          <Button
            title={
              priceStarted ? `Get Started from ${currencySymbol}${priceStarted}` : 'Get Started'
            }
            onPress={() => dispatch(bookingProduct(product))}
          />
          {product.isShowBtnGetRefill && (
            <Button
              title="Get Refill"
              variant="white"
              border
              onPress={() => dispatch(getRefill(product))}
            />
          )}
        </>
      }
    >
      <Text variant="title" text={title} />
      <Text
        variant="subheading"
        color={color.textLighter}
        my={2}
        text={isCovered(product) ? 'Covered in benefits plan' : fromPrice}
      />
      <Text color={color.textSecondary} text={product.description} />
      <SectionTitle mt={6}>What's included</SectionTitle>
      <CheckedLines lines={product.included ?? []} />
      <HowItWorks kind={product.howWorks} />
      <RelatedServices product={product} />
    </ProductLayout>
  );
}
