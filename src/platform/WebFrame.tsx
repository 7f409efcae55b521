import { WebView } from 'react-native-webview';
import { getHost } from '#/utils/links';
import type { WebFrameProps } from './WebFrame.types';

export const WebFrame = ({ uri, onLink, onLoad, onError }: WebFrameProps) => (
  <WebView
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
    onShouldStartLoadWithRequest={({ url }) => onLink(url)}
    onLoad={({ nativeEvent: { url } }) => onLoad(url)}
    onError={({ nativeEvent: { code, description, url } }) =>
      onError('network', { code, description, url: getHost(url) })
    }
    onHttpError={({ nativeEvent: { statusCode, description, url } }) =>
      onError('http', { statusCode, description, url: getHost(url) })
    }
  />
);
