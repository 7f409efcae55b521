import { WebView } from 'react-native-webview';
import type { WebFrameProps } from './WebFrame.types';

/** The query may hold her web token, which must stay out of error reports. */
const withoutQuery = (url = '') => url.split('?')[0];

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
      onError('network', { code, description, url: withoutQuery(url) })
    }
    onHttpError={({ nativeEvent: { statusCode, description, url } }) =>
      onError('http', { statusCode, description, url: withoutQuery(url) })
    }
  />
);
