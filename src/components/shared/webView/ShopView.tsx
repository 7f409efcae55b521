import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';
import { showDialog } from '#/utils/dialogs';
import { WebView } from './WebView';

/** The page that thanks her for an order. */
const isThankYouPage = (url = '') => url.split('?')[0]?.includes('/order-received/') ?? false;

type Props = { sourceUri: string; onOrdered?: () => void };

/** A page of the web shop. Asks before the screen closes, which would lose her place, until she has ordered. */
export function ShopView({ sourceUri, onOrdered }: Props) {
  const navigation = useNavigation();
  const [hasOrdered, setHasOrdered] = useState(false);
  usePreventRemove(!hasOrdered, ({ data }) =>
    showDialog('Do you want to leave the screen?', '', [
      { text: "Don't leave", style: 'cancel' },
      { text: 'Leave', style: 'destructive', onPress: () => navigation.dispatch(data.action) },
    ]),
  );

  function handlePage(url?: string) {
    setHasOrdered(isThankYouPage(url));
    if (isThankYouPage(url)) onOrdered?.();
  }
  return <WebView sourceUri={sourceUri} onPageLoad={handlePage} />;
}
