import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { ProfileButton } from '#/components/shared/HeaderButtons';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { CATEGORY_ALL_VALUE } from '#/constants/telehealth';
import { color, screenPadding, spacing } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { headerHeight } from '#/platform/device';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import type { TelehealthProduct } from '#/records/telehealth';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchTelehealthCatalogue,
  fetchTelehealthCatalogueIfMissing,
} from '#/store/entities/telehealth/telehealthProducts';
import { openShop } from '../openShop';
import { getCountry } from '../selectors';
import { useCatalogue } from '../useCatalogue';
import { filterProducts, getTitle, type ProductFilter } from './productFilter';
import { isDemoShopProduct, productScreenOf } from './productKinds';
import { TelehealthProductCard } from './TelehealthProductCard';

const SEARCH_DELAY_MS = 300;
const MAX_SCALE_FOR_TWO_COLUMNS = 1.4;

export function TelehealthProductsScreen() {
  const dispatch = useAppDispatch();
  const { selectedCategory, shouldGetData } = useParams<'SCREEN_TELEHEALTH_PRODUCTS'>() ?? {};
  const country = useAppSelector(getCountry);

  // Outside Singapore there is no home that would have fetched the catalogue.
  useEffect(() => {
    const fetch = shouldGetData ? fetchTelehealthCatalogue : fetchTelehealthCatalogueIfMissing;
    dispatch(fetch(country));
  }, [dispatch, country, shouldGetData]);

  return <ProductSearch key={selectedCategory} initialCategory={selectedCategory} />;
}

function ProductSearch({ initialCategory }: { initialCategory?: string }) {
  const { top } = useSafeAreaInsets();
  const { categories } = useCatalogue();
  const [text, setText] = useState<string>();
  const [filter, setFilter] = useState<ProductFilter>({ category: initialCategory });

  useEffect(() => {
    if (text === undefined) return;
    const timer = setTimeout(() => setFilter({ search: text }), SEARCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, [text]);

  function onPressCategory(category: string, categoryLabel: string) {
    setText(undefined);
    setFilter(category === filter.category ? {} : { category, categoryLabel });
  }

  return (
    <Col.X>
      <Row.LR style={[styles.header, { minHeight: top + headerHeight, paddingTop: top }]}>
        <HeaderBackIcon />
        <Text
          role="heading"
          aria-level={1}
          variant="subheading"
          numberOfLines={2}
          maxFontSizeMultiplier={1.5}
          textAlign="center"
          style={styles.title}
          text={getTitle(filter)}
        />
        <ProfileButton size={40} />
      </Row.LR>
      <Page px={0}>
        <SearchBar
          aria-label="Search for a product"
          placeholder="Search for a product..."
          value={text ?? ''}
          onChangeText={setText}
          onSearch={() => text !== undefined && setFilter({ search: text })}
          mx="screen"
        />
        <HorizontalOptions
          categories={categories}
          selectedCategory={filter.category ?? CATEGORY_ALL_VALUE}
          onPress={onPressCategory}
          style={styles.chips}
          contentContainerStyle={styles.chipRow}
        />
        <ProductGrid filter={filter} />
      </Page>
    </Col.X>
  );
}

function ProductGrid({ filter }: { filter: ProductFilter }) {
  const dispatch = useAppDispatch();
  const country = useAppSelector(getCountry);
  const { products, hasFailed, refetch } = useCatalogue();
  const width = useFontScale(2) > MAX_SCALE_FOR_TWO_COLUMNS ? '100%' : '50%';

  function goToProductScreen(selectedProduct: TelehealthProduct) {
    if (country === SINGAPORE_COUNTRY_CODE && !isDemoShopProduct(selectedProduct)) {
      return navigate(productScreenOf(selectedProduct), { selectedProduct });
    }
    trackCustomAttributesDateTimeMoE('PH_PRODUCT_CLICKED');
    trackSimpleEvent('User_Telehealth PH Product_Clicked');
    if (selectedProduct.inAppDetail) navigate('SCREEN_TELEHEALTH_PRODUCT', { selectedProduct });
    else dispatch(openShop(selectedProduct));
  }

  if (hasFailed) {
    return (
      <StatusNote picture="cloud-off" text="We couldn't load the products." onRetry={refetch} />
    );
  }
  if (!products) {
    return (
      <Col px="screen">
        <ListLoading isGrid />
      </Col>
    );
  }
  const shown = filterProducts(products, filter);
  if (shown.length === 0) return <StatusNote picture="plant" text="No products found" />;
  return (
    // A new filter starts at the top.
    <ScrollView
      key={getTitle(filter)}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.grid}
    >
      {shown.map((product) => (
        <View key={`${product.key} ${product.slug}`} style={{ width, padding: GUTTER }}>
          <TelehealthProductCard product={product} onPress={goToProductScreen} />
        </View>
      ))}
    </ScrollView>
  );
}

const GUTTER = 6;

const styles = StyleSheet.create({
  header: {
    paddingRight: screenPadding,
    backgroundColor: color.secondaryBackground,
  },
  title: { flex: 1, marginHorizontal: spacing[1] },
  chips: { flexGrow: 0, flexShrink: 0 },
  chipRow: { paddingHorizontal: screenPadding - spacing[1] },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: screenPadding - GUTTER,
    paddingBottom: screenPadding,
  },
});
