import type { TelehealthProduct } from '#/records/telehealth';
import { navigate } from '#/routing/navigate';
import { setSelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import type { AppThunk } from '#/store/ThunkApi';

/** Opens the web shop at a product, or at the cart when there is none. */
export const openShop =
  (product?: TelehealthProduct): AppThunk =>
  (dispatch) => {
    dispatch(setSelectedProduct({ value: product }));
    navigate('SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE');
  };
