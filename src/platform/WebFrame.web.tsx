import { type CSSProperties, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { color } from '#/constants/theme';
import { focusFrame } from './keyboardFocus';
import { LINK_MESSAGE, type WebFrameProps } from './WebFrame.types';

/** The document of another site can't be read. */
const addressOf = (frame: HTMLIFrameElement | null) => frame?.contentDocument?.URL;

const originOf = (uri: string) => new URL(uri, window.location.href).origin;

/** A browser can't watch a frame's links, so the page reports them by `postMessage`. */
export function WebFrame({ uri, onLink, onLoad, onError }: WebFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  const expectedOrigin = originOf(uri);
  const openedOrigin = useRef(expectedOrigin);

  useEffect(() => {
    function handleMessage({ source, origin, data }: MessageEvent) {
      if (source !== frame.current?.contentWindow || origin !== expectedOrigin) return;
      if (data?.type !== LINK_MESSAGE || typeof data.url !== 'string') return;
      // A page that reports a link has loaded, even if its images have not.
      onLoad(addressOf(frame.current));
      if (onLink(data.url)) openedOrigin.current = originOf(data.url);
    }
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, [expectedOrigin, onLink, onLoad]);

  function handleLoad() {
    // A frame fires no error event, but our own page can be read and the browser's error page can't.
    const isOwnPage = openedOrigin.current === window.location.origin;
    if (isOwnPage && !frame.current?.contentDocument) onError('network', {});
    else onLoad(addressOf(frame.current));
    if (frame.current) focusFrame(frame.current);
    setIsLoading(false);
  }

  return (
    <View style={styles.fill}>
      <iframe
        ref={frame}
        title="Web page"
        src={uri}
        sandbox="allow-forms allow-same-origin allow-scripts"
        referrerPolicy="no-referrer"
        onLoad={handleLoad}
        style={frameStyle}
      />
      {isLoading && (
        <ActivityIndicator
          aria-label="Loading"
          color={color.primary}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const frameStyle: CSSProperties = { flex: 1, width: '100%', border: 0 };

const styles = StyleSheet.create({ fill: { flex: 1 } });
