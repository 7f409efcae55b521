import { appConfig } from '#/store/config';
import type { SelectedProduct } from '#/store/entities/telehealth/userTelehealths';
import { withStagingCredentials, withWebToken } from '#/store/webAccess';

function getPage({ slug, url, wooProductCode, redirectTo, isRefill }: Partial<SelectedProduct>) {
  const shop = appConfig.appWebUrl;
  if (isRefill) return { url: `${shop}/${slug}` };
  if (redirectTo) return { url: url || `${shop}/`, redirectTo };
  if (wooProductCode) {
    return { url: `${shop}/`, redirectTo: `${shop}/checkout/?add-to-cart=${wooProductCode}` };
  }
  return { url: url || `${shop}/${slug || 'my-cart'}` };
}

/** The shop's address for a product, or for the cart when there is none. */
export function getShopUrl(product: Partial<SelectedProduct> | null, wpToken: string) {
  const { url, redirectTo } = getPage(product ?? {});
  return withStagingCredentials(withWebToken(url, wpToken, { redirectTo }));
}
