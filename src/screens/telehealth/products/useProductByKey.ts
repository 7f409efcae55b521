import { useEffect, useState } from 'react';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchTelehealthProducts,
  getTelehealthProducts,
} from '#/store/entities/telehealth/telehealthProducts';
import { refreshRegistry } from '#/store/refreshRegistry';
import { getCountry } from '../selectors';

/** Fetches the products for a page that was opened by a key, and finds that product among them. */
export function useProductByKey(productKey: string | undefined) {
  const dispatch = useAppDispatch();
  const countryCode = useAppSelector(getCountry);
  const products = useAppSelector(getTelehealthProducts);
  const { loading = false, error } = useRequestState(fetchTelehealthProducts);
  const [requestedKey, setRequestedKey] = useState<string>();

  useEffect(() => {
    if (!productKey) return;
    refreshRegistry.watch('TELEHEALTH_HOME');
    dispatch(fetchTelehealthProducts({ countryCode }));
    setRequestedKey(productKey);
  }, [dispatch, productKey, countryCode]);

  if (!productKey) return { loading };
  return {
    found: products?.find((product) => product.productKey === productKey),
    /** Set after a failed request, which says nothing about whether the product exists. */
    retry: error ? () => dispatch(fetchTelehealthProducts({ countryCode })) : undefined,
    // Also before the request has started, so that "not available" doesn't flash.
    loading: loading || requestedKey !== productKey,
  };
}
