import { CONCIERGE_CHAT_PARAMS } from '#/constants/doctorChat';
import type { UserAction } from '#/records/actionPlans';
import { getResetToGetCareRouteLevel2, navigateToServed, resetMainStack } from '#/routing/navigate';
import { openProduct } from '#/store/actionButtons';
import type { AppThunk } from '#/store/ThunkApi';

const CONVERSATION = 'SCREEN_NFW_CONVERSATION_SCREEN';

/** Opens the target of a plan's NAVIGATE_TO button. */
export const followRoute =
  ({ route, params }: UserAction, planValue: string): AppThunk =>
  (dispatch) => {
    const target = typeof route === 'object' ? route : undefined;
    const isGetCareCategory = typeof params === 'object' && params?.categoryLevel === 2;

    if (target?.productKey) {
      dispatch(openProduct(target.productKey));
    } else if (target?.route === CONVERSATION || target?.value === CONVERSATION) {
      navigateToServed(CONVERSATION, CONCIERGE_CHAT_PARAMS);
    } else if (!isGetCareCategory) {
      navigateToServed(target?.route ?? '', {
        screen: target?.value,
        ...(typeof params === 'object' && params),
      });
    } else if (route && typeof route === 'string') {
      resetMainStack(getResetToGetCareRouteLevel2(route, planValue));
    }
  };
