import { inBackground } from '#/store/background';
import {
  fetchUserTelehealths,
  setSelectedProduct,
} from '#/store/entities/telehealth/userTelehealths';
import type { AppThunk } from '#/store/ThunkApi';

/** What telehealth offers her depends on her age and her country. */
export const refreshTelehealth: AppThunk<Promise<void>> = async (dispatch) => {
  await inBackground(() => dispatch(fetchUserTelehealths()));
  dispatch(setSelectedProduct({ value: undefined }));
};
