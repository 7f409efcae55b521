import { useEffect } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { ShopView } from '#/components/shared/webView/ShopView';
import { useAppDispatch, useAppSelector } from '#/store';
import { getSelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { checkCurrentUser } from '#/store/entities/users/users';
import { report } from '#/store/report';
import { getShopUrl } from './getShopUrl';

/** The web shop, opened at the selected product. */
export function TelehealthOrderWooCommerce() {
  const dispatch = useAppDispatch();
  const wpToken = useAppSelector((state) => state.auth.wpToken);
  const product = useAppSelector(getSelectedProduct);

  useEffect(() => {
    if (!wpToken) report(new Error('Can not access Webview for checkout!'), 'No web token');
  }, [wpToken]);

  if (wpToken) {
    return (
      <ShopView
        sourceUri={getShopUrl(product, wpToken)}
        onOrdered={() => dispatch(checkCurrentUser)}
      />
    );
  }
  return (
    <Page>
      <Col.C.X>
        <Text variant="heading" text="Oops, something went wrong" />
        <Text variant="heading" text="Please try again later" />
      </Col.C.X>
    </Page>
  );
}
