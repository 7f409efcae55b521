import { REFILL_SLUG } from '#/constants/telehealth';
import { trackAddToCart, trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import type { TelehealthProduct } from '#/records/telehealth';
import { getResetToGetCareRoute, navigate, resetMainStack } from '#/routing/navigate';
import {
  type SelectedProduct,
  selectUserTelehealths,
  setSelectedProduct,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import type { AppThunk } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import { getNextScreenByMethodKey } from './getNextScreenByMethodKey';

const NO_QUESTIONNAIRE = 'This service can’t be booked in this version of the app.';

const startService =
  (product: SelectedProduct, methodKey: string | undefined): AppThunk =>
  (dispatch, getState) => {
    dispatch(setSelectedProduct({ value: product }));
    const { data } = selectUserTelehealths(getState());
    const screen = getNextScreenByMethodKey(methodKey, getCurrentUser(getState()), data);
    // The pages for joining are in the Telehealth tab, which an employee doesn't have.
    if (screen?.includes('TELEHEALTH_INTRODUCTION') && getIsEmployee(getState())) {
      resetMainStack(getResetToGetCareRoute());
    } else if (screen) navigate(screen);
    else dispatch(notify({ message: NO_QUESTIONNAIRE, type: 'danger' }));
  };

/** The reports expect "USD", whatever the product's currency. */
export function trackProductChosen(product: TelehealthProduct, chosenPrice = product.price) {
  const { label, howWorks, price = 0 } = product;
  trackEvent('press_book_product', { product: label });
  trackAddToCart({
    currency: 'USD',
    items: [{ item_name: label, price: chosenPrice ?? 0, item_variant: howWorks, quantity: 1 }],
    value: price,
  });
}

export const bookingProduct =
  (product: TelehealthProduct): AppThunk =>
  (dispatch) => {
    dispatch(startService(product, product.methodKey));
    trackCustomAttributesDateTimeMoE('GET_STARTED_CLICKED');
    trackSimpleEvent('User_Get Stated_Clicked');
    trackProductChosen(product);
  };

export const getRefill = (product: TelehealthProduct) =>
  startService({ ...product, slug: REFILL_SLUG, isRefill: true }, 'BIRTH_CONTROL_REFILL');
