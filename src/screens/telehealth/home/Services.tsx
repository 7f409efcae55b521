import { StyleSheet } from 'react-native';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import type { TelehealthProduct } from '#/records/telehealth';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { openShop } from '../openShop';
import { isDemoShopProduct, productScreenOf } from '../products/productKinds';
import { ServicesCarousel } from '../ServicesCarousel';
import { useCatalogue } from '../useCatalogue';
import { CategoriesCarousel } from './CategoriesCarousel';

/** Singapore's services, or the categories of any other catalogue. */
export function Services() {
  const dispatch = useAppDispatch();
  const { products, categories, categoriesKey, hasFailed, refetch } = useCatalogue();

  function enterProduct(selectedProduct: TelehealthProduct) {
    if (isDemoShopProduct(selectedProduct)) dispatch(openShop(selectedProduct));
    else navigate(productScreenOf(selectedProduct), { selectedProduct });
  }

  if (hasFailed) return <StatusNote text="We couldn't load the services." onRetry={refetch} />;
  if (!products || !categories) return <Loading style={styles.placeholder} />;
  if (categoriesKey === SINGAPORE_COUNTRY_CODE) {
    return <ServicesCarousel products={products} onPress={enterProduct} />;
  }
  return (
    <CategoriesCarousel
      categories={categories}
      onPress={({ value }) => navigate('SCREEN_TELEHEALTH_PRODUCTS', { selectedCategory: value })}
    />
  );
}

// As high as the carousel, so that the page doesn't jump when that arrives.
const styles = StyleSheet.create({ placeholder: { height: 160 } });
