import { useRef } from 'react';
import { navigateToServed } from '#/navigation/navigate';
import { WebFrame } from '#/platform/WebFrame';
import { appConfig } from '#/store/config';
import { openLink } from '#/store/openLink';
import { report } from '#/store/report';
import { decideLink } from './linkRules';

const ERRORS = { network: 'Error when loading webview', http: 'Error Http when loading webview' };

/** Shows one of our web pages and follows its links back into the app. Fills its parent. */
export function WebView({ sourceUri }: { sourceUri: string }) {
  const hasLoaded = useRef(false);

  function handleLink(url: string) {
    // The redirects that lead to the first page always go through.
    if (!hasLoaded.current) return true;
    const { target, action } = decideLink(url, appConfig.webDomain);
    if (target) navigateToServed(target.name, target.params);
    if (action === 'openOutside') openLink(url, 'Failed to open Link:');
    return action === 'load';
  }

  return (
    <WebFrame
      uri={sourceUri}
      onLink={handleLink}
      onLoad={() => {
        hasLoaded.current = true;
      }}
      onError={(kind, details) => report(ERRORS[kind], JSON.stringify(details))}
    />
  );
}
