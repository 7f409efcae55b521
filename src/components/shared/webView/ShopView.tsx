import { useState } from 'react';
import { useAskToLeave } from '#/hooks/useAskToLeave';
import { useTabState } from '#/hooks/useTabState';
import { useAppSelector } from '#/store';
import { WebView } from './WebView';

/** The page that thanks her for an order. */
const isThankYouPage = (url: string) => url.split('?')[0]?.includes('/order-received/') ?? false;

type Props = { sourceUri: string; onOrdered?: () => void };

/** A page of the web shop. Asks before the screen closes, which would lose her place, until she has ordered. */
export function ShopView({ sourceUri, onOrdered }: Props) {
  const [hasOrdered, setHasOrdered] = useState(false);
  // The page's address holds the web token, which ends with the sign-in.
  const wpToken = useAppSelector((state) => state.auth.wpToken);
  const [reachedPage, setReachedPage] = useTabState(`page of ${wpToken}`, () => '');
  const [pageBeforeReload] = useState(reachedPage);
  useAskToLeave(!hasOrdered);

  function handlePage(url = '') {
    setReachedPage(url);
    setHasOrdered(isThankYouPage(url));
    if (isThankYouPage(url)) onOrdered?.();
  }
  return <WebView sourceUri={pageBeforeReload || sourceUri} onPageLoad={handlePage} />;
}
