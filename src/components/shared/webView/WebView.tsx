import { useRef, useState } from 'react';
import { AboveBar } from '#/components/elements/layout/AboveBar';
import { Col } from '#/components/elements/layout/Col';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { useIsCovered } from '#/components/elements/overlays/FlashMessageHost';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { DOUBLE_PRESS_MS } from '#/constants/doublePress';
import { WebFrame } from '#/platform/WebFrame';
import { navigateToServed } from '#/routing/navigate';
import { appConfig } from '#/store/config';
import { openLink } from '#/store/openLink';
import { report } from '#/store/report';
import { isPageContent } from '#/utils/links';
import { decideLink, toAppLink } from './linkRules';

const ERRORS = { network: 'Error when loading webview', http: 'Error Http when loading webview' };

type Props = {
  sourceUri: string;
  /** Called for each page, with its address where that can be read. */
  onPageLoad?: (url?: string) => void;
};

/** Shows one of our web pages and follows its links back into the app. Fills its parent. */
export function WebView({ sourceUri, onPageLoad }: Props) {
  const hasLoaded = useRef(false);
  const lastLink = useRef<string>(undefined);
  const [failedLink, setFailedLink] = useState<string>();
  const [opened, setOpened] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  const isCovered = useIsCovered();
  const [hasFailed, setHasFailed] = useState(false);

  function handleLink(url: string) {
    // The redirects that lead to the first page always go through, but for one to another app.
    if (!hasLoaded.current && isPageContent(url)) return true;
    const { target, action } = decideLink(url, appConfig.webDomain);
    if (target) navigateToServed(target.name, target.params);
    if (action === 'openOutside') openLink(toAppLink(url), 'Failed to open Link:');
    if (action === 'load') {
      setOpened((count) => count + 1);
      setIsLoading(true);
      lastLink.current = url;
    }
    return action === 'load';
  }

  function retry() {
    hasLoaded.current = false;
    // The first page again would lose her place.
    setFailedLink(lastLink.current);
    setHasFailed(false);
  }

  if (hasFailed) {
    return (
      <Col.C.X>
        <StatusNote text="We couldn't load this page." onRetry={retry} />
      </Col.C.X>
    );
  }
  return (
    <AboveBar>
      <WebFrame
        uri={failedLink ?? sourceUri}
        onLink={handleLink}
        onLoad={(url) => {
          hasLoaded.current = true;
          setIsLoading(false);
          onPageLoad?.(url);
        }}
        onError={(kind, details) => {
          report(ERRORS[kind], JSON.stringify(details));
          if (kind === 'network') setHasFailed(true);
        }}
      />
      {/* From the press that opens a page until shortly after that has loaded. A new cover on load
          would catch a press on what she already sees. */}
      <DoublePressCover
        key={`${opened} ${isCovered}`}
        ms={isLoading ? DOUBLE_PRESS_MS : undefined}
      />
    </AboveBar>
  );
}
