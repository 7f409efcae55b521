import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { color, fontFaces } from '#/constants/theme';
import type { ArticleFrameProps } from './ArticleFrame.types';
import { toArticleDocument } from './articleDocument';
import { isIos } from './device';
import { fontFiles } from './fontFiles';

/** Injected scripts are exempt from the document's ban on scripts. */
const REPORT_HEIGHT = `new ResizeObserver(function () {
  window.ReactNativeWebView.postMessage(String(document.body.scrollHeight));
}).observe(document.body); true;`;

/** A web view can't read the app's files, so the fonts go into the document. */
async function readFontRules() {
  try {
    const rules = ([400, 700] as const).map(async (weight) => {
      const asset = Asset.fromModule(fontFiles[fontFaces[weight]]);
      const { localUri, uri } = await asset.downloadAsync();
      const data = await new File(localUri ?? uri).base64();
      return `@font-face { font-family: Inter; font-weight: ${weight}; src: url("data:font/ttf;base64,${data}") }`;
    });
    return (await Promise.all(rules)).join('\n');
  } catch {
    // The article then shows in the system's font.
    return '';
  }
}

/** An article in a view as tall as its content. */
export function ArticleFrame({ html, onLink }: ArticleFrameProps) {
  const { fontScale } = useWindowDimensions();
  // Android's web views follow the system's text size by themselves.
  const textSize = isIos ? `html { font-size: ${100 * fontScale}% }` : '';
  const [fontRules, setFontRules] = useState<string>();
  const [height, setHeight] = useState(0);
  const [restarts, setRestarts] = useState(0);
  // To save memory, phones end the process of a page in the background, which leaves it blank.
  const restart = () => setRestarts(restarts + 1);
  useEffect(() => {
    readFontRules().then(setFontRules);
  }, []);

  return (
    <View>
      {height === 0 && (
        <ActivityIndicator aria-label="Loading" color={color.primary} style={styles.loading} />
      )}
      {fontRules !== undefined && (
        <View style={{ height: height || 1 }}>
          <WebView
            key={restarts}
            source={{ html: toArticleDocument(html, fontRules + textSize) }}
            // Every scheme must reach `onLink`; otherwise the library opens it unchecked.
            originWhitelist={['*']}
            setSupportMultipleWindows={false}
            scalesPageToFit={false}
            scrollEnabled={false}
            bounces={false}
            injectedJavaScript={REPORT_HEIGHT}
            onMessage={({ nativeEvent }) => setHeight(Number(nativeEvent.data) || 0)}
            onShouldStartLoadWithRequest={({ url }) => {
              if (url.startsWith('about:blank')) return true;
              onLink(url);
              return false;
            }}
            onContentProcessDidTerminate={restart}
            onRenderProcessGone={restart}
            style={styles.view}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { margin: 32 },
  // Android can crash on a fully opaque web view inside a scroll view.
  view: { opacity: 0.99, overflow: 'hidden' },
});
