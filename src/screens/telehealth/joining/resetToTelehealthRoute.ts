import { MESSAGES } from '#/constants/messages';
import {
  getResetRouteToTelehealthProducts,
  getResetToTelehealthTab,
  resetMainStack,
} from '#/routing/navigate';
import { selectUserTelehealths } from '#/store/entities/telehealth/userTelehealths';
import type { AppThunk } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import { getIsHomeOpen } from '../selectors';

/**
 * Leaves the joining pages for what the user came for. It resets the main stack, not the tab's:
 * the tab's stack is then built anew, with the routes that joining has just added.
 */
export const resetToTelehealthRoute =
  (isDemo = false): AppThunk =>
  (dispatch, getState) => {
    if (isDemo) return resetMainStack([{ name: 'SCREEN_TELEHEALTH_DEMO_INTRO_ONE' }]);
    if (!getIsHomeOpen(getState())) {
      dispatch(notify({ message: MESSAGES.TelehealthIntroStart.countryCheck, type: 'danger' }));
      return;
    }
    const { linkedPage, selectedProduct, selectedCategory } = selectUserTelehealths(getState());
    const home = { name: 'SCREEN_TELEHEALTH' } as const;
    const productPage = selectedProduct && {
      name: 'SCREEN_TELEHEALTH_PRODUCT' as const,
      params: { selectedProduct },
    };
    const page = linkedPage ?? productPage;
    if (page) {
      resetMainStack(getResetToTelehealthTab({ ...home, params: { forceLoadData: true } }, page));
    } else if (selectedCategory) {
      resetMainStack(getResetRouteToTelehealthProducts(selectedCategory));
    } else {
      resetMainStack(getResetToTelehealthTab(home));
    }
  };
