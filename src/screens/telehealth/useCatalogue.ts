import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchTelehealthCatalogue,
  fetchTelehealthProductCategories,
  fetchTelehealthProducts,
  selectTelehealthProducts,
} from '#/store/entities/telehealth/telehealthProducts';
import type { RequestState } from '#/store/ui';
import { getCountry } from './selectors';

const hasEnded = ({ loading }: RequestState) => loading === false;

/** The stored products and categories of the user's country; each is undefined until it has arrived. */
export function useCatalogue() {
  const dispatch = useAppDispatch();
  const country = useAppSelector(getCountry);
  const stored = useAppSelector(selectTelehealthProducts);
  const productsRequest = useRequestState(fetchTelehealthProducts);
  const categoriesRequest = useRequestState(fetchTelehealthProductCategories);

  const products = stored.products.telehealthProducts;
  const categories = stored.categoryData.telehealthCategories;
  return {
    products,
    categories,
    categoriesKey: stored.categoryData.key,
    hasFailed:
      (!products && hasEnded(productsRequest)) || (!categories && hasEnded(categoriesRequest)),
    refetch: () => dispatch(fetchTelehealthCatalogue(country)),
  };
}
