import { useLeaveQuestion } from '#/components/shared/webView/useLeaveQuestion';
import { WebView } from '#/components/shared/webView/WebView';
import { useParams } from '#/hooks/useParams';
import { useAppSelector } from '#/store';
import { withWebToken } from '#/store/webAccess';

/** The checkout page that a booking returns. */
export function MDQWebview() {
  const url = useParams<'SCREEN_MDQ_WEBVIEW'>()?.url;
  const wpToken = useAppSelector((state) => state.auth.wpToken);
  useLeaveQuestion();
  return url ? <WebView sourceUri={withWebToken(url, wpToken)} /> : null;
}
