import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Col } from '#/components/elements/layout/Col';
import { Carousel } from '#/components/elements/lists/Carousel';
import { Strip } from '#/components/elements/lists/Strip';
import { Image } from '#/components/elements/pictures/Image';
import { Text, type TextProps } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { isIos } from '#/platform/device';
import type { ProductOption, TelehealthProduct } from '#/records/telehealth';
import { useAppDispatch, useAppSelector } from '#/store';
import { getTelehealthProducts } from '#/store/entities/telehealth/telehealthProducts';
import { ListCheckBox } from '../ListCheckBox';
import { openShop } from '../openShop';
import { trackProductChosen } from './booking';
import { NoProduct } from './NoProduct';
import { getSelection, type Picks } from './optionSelection';
import { ProductLayout } from './ProductLayout';
import { isOutOfStock, productScreenOf } from './productKinds';
import { RelatedProducts } from './RelatedProducts';
import { DeliveryTerms, DoctorReviews, SupplementDescription } from './SupplementDetails';
import { useProductByKey } from './useProductByKey';

type OptionPickerProps = {
  label: string;
  options: ProductOption[];
  selected?: ProductOption;
  isRow?: boolean;
  onSelect: (option: ProductOption) => void;
};

const OptionPicker = ({ label, options, selected, ...list }: OptionPickerProps) =>
  options.length > 0 && (
    <Col mt={4}>
      <Text weight="semiBold" text={label} />
      <ListCheckBox data={options} valueKey="name" defaultSelected={selected} {...list} />
    </Col>
  );

/** A supplement, which is sold in options and goes to the cart without a questionnaire. */
export function UTInIntimateCareProduct() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const params = useParams<'SCREEN_STI_INTIMATE_CARE_PRODUCT'>();
  const products = useAppSelector(getTelehealthProducts);
  const { found, fetch } = useProductByKey(params?.productKey);
  const [picks, setPicks] = useState<Picks>({});

  const byName = (name: string | undefined) =>
    name ? products?.find(({ navigationName }) => navigationName === name) : undefined;
  const product = found ?? byName(params?.selectedProduct?.navigationName);
  if (!product) return <NoProduct fetch={fetch} />;

  const selection = getSelection(product, picks);
  const { fragrance, mist } = selection;
  const symbol = product.currencySymbol || '$';

  const before = selection.priceBefore ? `${symbol}${selection.priceBefore}` : undefined;
  const price = (look: TextProps, prefix = '') => {
    const now = `${prefix}${symbol}${selection.price ?? ''}`;
    return (
      // Screen readers ignore the label of a plain text.
      <Text
        {...look}
        role={before ? 'img' : 'none'}
        aria-label={before && `${now} instead of ${before}`}
      >
        {`${now}  `}
        {before && <Text color={look.color} style={styles.struck} text={before} />}
      </Text>
    );
  };

  const addToCart = () => {
    dispatch(openShop({ ...product, redirectTo: selection.redirectTo }));
    trackProductChosen(product, selection.price);
  };

  function switchTo(selectedProduct: TelehealthProduct | undefined) {
    setPicks({});
    navigation.dispatch(CommonActions.replaceParams({ selectedProduct }));
  }

  function openRelated(selectedProduct: TelehealthProduct | undefined) {
    if (!selectedProduct) return;
    navigation.dispatch(StackActions.push(productScreenOf(selectedProduct), { selectedProduct }));
  }

  const slides = (product.images ?? []).map((uri) => (
    <Image key={uri} source={{ uri }} containerStyle={styles.fill} style={styles.fill} />
  ));
  const related = (product.relatedProducts ?? [])
    .filter((tile) => typeof tile !== 'string')
    .map((tile) => ({ ...tile, onPress: () => openRelated(byName(tile.navigationName)) }));

  return (
    <ProductLayout
      picture={
        <Carousel
          key={product.key}
          label="Pictures"
          slides={slides}
          isLooping={slides.length > 1}
          dotsBottom={isIos ? 112 : 78}
        />
      }
      getGap={(pictureHeight) => pictureHeight * (isIos ? 0.7 : 0.8)}
      title={product.label}
      price={price({ color: color.textLighter })}
      buttons={
        isOutOfStock(product) ? (
          <Button title="Out Of Stock" disabled />
        ) : (
          <Button
            title={price({ color: palette.white, weight: 'bold' }, 'Add to Cart -  ')}
            onPress={addToCart}
          />
        )
      }
    >
      <Text variant="subtitle" mb={1} text={product.label} />
      {price({ variant: 'title', color: color.textLighter })}
      <Strip>
        {product.sameCategory?.map(({ name, navigationName, isActive, save }) => (
          <ToggleButton
            key={name}
            size="normal"
            title={save ? `${name}  |  Save ${save}` : name}
            selected={isActive}
            disabled={!byName(navigationName)}
            onPress={() => switchTo(byName(navigationName))}
          />
        ))}
      </Strip>
      <OptionPicker
        label="Select your fragrance: "
        options={selection.fragrances}
        selected={fragrance}
        isRow
        onSelect={(option) => setPicks({ fragrance: option })}
      />
      <OptionPicker
        label="Your mist fragrance:"
        options={selection.mists}
        selected={mist}
        isRow
        onSelect={(option) => setPicks({ fragrance, mist: option })}
      />
      <OptionPicker
        label="Select quantity: "
        options={selection.quantities}
        selected={selection.quantity}
        onSelect={(quantity) => setPicks({ fragrance, mist, quantity })}
      />
      <SupplementDescription product={product} />
      <DoctorReviews product={product} />
      <RelatedProducts cards={related} />
      <DeliveryTerms product={product} />
    </ProductLayout>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
});
