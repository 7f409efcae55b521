import { useEffect } from 'react';
import { useFetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import {
  fetchTelehealthProducts,
  getTelehealthProducts,
} from '#/store/entities/telehealth/telehealthProducts';
import { refreshRegistry } from '#/store/refreshRegistry';
import { getCountry } from '../selectors';

/** Fetches the products for a page that was opened by a key or without them, and finds that product. */
export function useProductByKey(productKey: string | undefined) {
  const countryCode = useAppSelector(getCountry);
  const products = useAppSelector(getTelehealthProducts);
  const fetch = useFetch(
    fetchTelehealthProducts,
    (productKey !== undefined || !products) && { countryCode },
    productKey,
  );

  useEffect(() => {
    if (productKey) refreshRegistry.watch('TELEHEALTH_HOME');
  }, [productKey]);

  return {
    found: productKey ? products?.find((product) => product.productKey === productKey) : undefined,
    fetch,
  };
}
