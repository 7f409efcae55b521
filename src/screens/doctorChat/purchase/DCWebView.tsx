import { WebView } from '#/components/shared/webView/WebView';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useParams } from '#/hooks/useParams';

/** The payment provider's web checkout. */
export function DCWebView() {
  const url = useParams<'SCREEN_DC_WEBVIEW'>()?.url;
  useAskBeforeNotification();
  return url ? <WebView sourceUri={url} /> : null;
}
