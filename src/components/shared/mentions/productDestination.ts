import type { CommunityProduct } from '#/records/community';

const DOCTOR_CHAT_KEY = 'doctor-chat';
const BIRTH_CONTROL = 'Birth Control';
const SG_BIRTH_CONTROL_PILL_KEY = 'sg-birth-control-pills';

export type ProductDestination =
  | { to: 'doctorChat' | 'notAvailable' | 'nowhere' }
  | { to: 'page'; productKey: string }
  | { to: 'category'; category: string }
  | { to: 'link'; url: string };

const NOWHERE: ProductDestination = { to: 'nowhere' };
const NOT_AVAILABLE: ProductDestination = { to: 'notAvailable' };
const PILL_PAGE: ProductDestination = { to: 'page', productKey: SG_BIRTH_CONTROL_PILL_KEY };

const pageOf = (
  { productKeys, productKey }: CommunityProduct,
  country: 'SG' | 'PH',
): ProductDestination => ({
  to: 'page',
  productKey: productKeys?.[country]?.key ?? productKey,
});

function categoryOf({ productKeys, categories }: CommunityProduct): ProductDestination {
  const category = productKeys?.PH?.key ?? categories?.[0];
  return category ? { to: 'category', category } : NOWHERE;
}

function categoryOrPillPage(product: CommunityProduct) {
  const category = categoryOf(product);
  const isPill =
    product.productKey === SG_BIRTH_CONTROL_PILL_KEY ||
    product.productKeys?.PH?.key === BIRTH_CONTROL;
  return isPill && category !== NOWHERE ? PILL_PAGE : category;
}

function inSingapore(product: CommunityProduct): ProductDestination {
  const { productKeys, countryCode, categories, webViewLink = '' } = product;
  const entry = productKeys?.SG;
  const isBirthControl = categories?.includes(BIRTH_CONTROL);
  if (entry?.type === 'page') return pageOf(product, 'SG');
  if (entry?.type === 'category') return categoryOrPillPage(product);
  // Any other scheme could run a script or start another app.
  if (entry?.type === 'web-view' && /^https?:\/\//i.test(webViewLink)) {
    return { to: 'link', url: webViewLink };
  }
  if (isBirthControl && countryCode === 'PH') return PILL_PAGE;
  if (!isBirthControl && !entry && countryCode !== 'SG') return NOT_AVAILABLE;
  return !productKeys && countryCode === 'SG' ? pageOf(product, 'SG') : NOWHERE;
}

/** A product page finds its product in her own country's catalogue, so Singapore keys are not used. */
function inPhilippines(product: CommunityProduct): ProductDestination {
  const { productKeys, countryCode } = product;
  const entry = productKeys?.PH;
  if (entry?.type === 'page') return pageOf(product, 'PH');
  if (entry?.type === 'category') return categoryOf(product);
  if (!entry && countryCode !== 'PH') return NOT_AVAILABLE;
  return productKeys ? NOWHERE : categoryOf(product);
}

/** Where a product card leads a user of this country. */
export function getCardDestination(
  product: CommunityProduct | undefined,
  country: string | undefined,
): ProductDestination {
  if (!product) return NOT_AVAILABLE;
  const { SG, PH } = product.productKeys ?? {};
  const isServed = country === 'SG' || country === 'PH';
  const entries = isServed ? [product.productKeys?.[country]] : [SG, PH];
  if (entries.some((entry) => entry?.key === DOCTOR_CHAT_KEY)) return { to: 'doctorChat' };
  if (!isServed) return NOT_AVAILABLE;
  return country === 'SG' ? inSingapore(product) : inPhilippines(product);
}

/** Where a product's chip under a draft leads. */
export function getChipDestination(
  product: CommunityProduct,
  country: string | undefined,
): ProductDestination {
  if (country !== 'SG' && country !== 'PH') return NOWHERE;
  const entry = product.productKeys?.[country];
  if (entry?.key === DOCTOR_CHAT_KEY) return { to: 'doctorChat' };
  const isPage = country === 'SG' ? entry?.type !== 'category' : entry?.type === 'page';
  return isPage ? pageOf(product, country) : categoryOf(product);
}
