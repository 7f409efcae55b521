import { trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { navigate } from '#/routing/navigate';

export function buyMoreMessages() {
  trackEvent('buy_more_messages');
  trackCustomAttributesDateTimeMoE('BUY_MORE_MESSAGE_CLICKED');
  navigate('SCREEN_PURCHASE_CREDITS');
}
