import { ShopView } from '#/components/shared/webView/ShopView';
import { useParams } from '#/hooks/useParams';
import { useAppSelector } from '#/store';
import { withWebToken } from '#/store/webAccess';

/** The checkout page that a booking returns. */
export function MDQWebview() {
  const url = useParams<'SCREEN_MDQ_WEBVIEW'>()?.url;
  const wpToken = useAppSelector((state) => state.auth.wpToken);
  return url ? <ShopView sourceUri={withWebToken(url, wpToken)} /> : null;
}
