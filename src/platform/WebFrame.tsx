import { useRef } from 'react';
import { WebView } from 'react-native-webview';
import { getHost, isPageContent } from '#/utils/links';
import type { WebFrameProps } from './WebFrame.types';

export function WebFrame({ uri, onLink, onLoad, onError }: WebFrameProps) {
  const view = useRef<WebView<object>>(null);
  return (
    <WebView
      ref={view}
      source={{ uri }}
      // Every scheme must reach `onLink`; otherwise the library opens it outside the app unchecked.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      // Each page signs her in by its address, so no cookie needs to outlive her sign-in.
      incognito
      startInLoadingState
      scalesPageToFit={false}
      bounces={false}
      overScrollMode="never"
      // iPhones also ask about the frames inside a page, such as a bank's confirmation.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        (isTopFrame === false && isPageContent(url)) || onLink(url)
      }
      onLoad={({ nativeEvent: { url } }) => onLoad(url)}
      onError={({ nativeEvent: { code, description, url } }) =>
        onError('network', { code, description, url: getHost(url) })
      }
      onHttpError={({ nativeEvent: { statusCode, description, url } }) =>
        onError('http', { statusCode, description, url: getHost(url) })
      }
      // To save memory, phones end the process of a page in the background, which leaves it blank.
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => onError('network', { description: 'The page was closed' })}
    />
  );
}
