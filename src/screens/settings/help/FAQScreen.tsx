import { WebView } from '#/components/shared/webView/WebView';
import { appConfig } from '#/store/config';

export const FAQScreen = () => (
  <WebView sourceUri={`${appConfig.mainWebUrl}/nolu-app-guide-faq?isWebview=true`} />
);
