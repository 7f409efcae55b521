import { USA_COUNTRY } from '#/constants/countries';
import { useChunk } from '#/hooks/useChunk';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

const loadShop = () => import('./ShopNowCarousel');

/** The shop exists only in the United States, so nobody else loads its code. */
export function ShopSlot() {
  const { code: shop } = useChunk(loadShop, useAppSelector(getCurrentUser).country === USA_COUNTRY);
  return shop && <shop.ShopNowCarousel />;
}
