import type { IconName } from '#/constants/IconName';
import type { ProductPicture } from '#/constants/telehealth';

/** The answers of the joining pages. */
export type JoinAnswers = {
  countryCode?: string;
  provinceCode?: string;
  fullName?: string;
  dayOfBirth?: string;
};

/** The user's telehealth membership; empty until she has joined. */
export type UserTelehealth = JoinAnswers & {
  id?: string | number;
  isChecked?: boolean;
  email?: string;
};

/** A fragrance, a mist fragrance or a quantity of a supplement. */
export type ProductOption = {
  name: string;
  type?: string;
  /** The quantities of a fragrance. */
  items?: ProductOption[];
  mistFragrance?: ProductOption[];
  regularPrice?: number;
  salePrice?: number;
  /** The shop address that adds this option to the cart. */
  redirectTo?: string;
};

type RelatedTile = {
  navigationName: string;
  image: string;
  title: string;
  description: string;
};

/** What only the products of the "Supplements" category have. */
type SupplementDetails = {
  images?: string[];
  /** The products of the same range. */
  sameCategory?: { name: string; navigationName?: string; isActive?: boolean; save?: string }[];
  includesProductItems?: ProductOption[];
  options?: { title: string; description: string; items: { icon: IconName; name: string }[] };
  doctorReviewed?: { content: string; thumb?: string; name: string; description: string }[];
  deliveryAndReturn?: {
    name: string;
    items: { key: string; label?: string; value?: string; explain?: string }[];
  };
};

/** Which page of the web shop a product opens. */
type ShopTarget = {
  slug?: string;
  url?: string;
  wooProductCode?: string;
  /** Where the shop goes once it has signed the user in. */
  redirectTo?: string;
};

export type TelehealthProduct = SupplementDetails &
  ShopTarget & {
    key: number;
    /** Names the product in links and in routes that the server sends. */
    productKey?: string;
    navigationName?: string;
    label: string;
    name?: string;
    icon?: IconName;
    iconType?: string;
    imgRelatedProduct?: ProductPicture;
    categories?: string[];
    tags?: string[];
    description?: string;
    /** Other words that find it in a search. */
    keywords?: string;
    shortDescription?: string;
    included?: string[];
    howWorks?: string;
    /** Labels for a service, tiles for a supplement. */
    relatedProducts?: (string | RelatedTile)[];
    price?: number;
    priceStarted?: number;
    currencySymbol?: string;
    pricePrefixLabel?: string;
    priceEndLabel?: string;
    stockStatus?: { value: string };
    /** The questionnaire that booking opens. */
    methodKey?: string;
    isShowBtnGetRefill?: boolean;
    /** Outside Singapore: the list opens the product page, not the shop. */
    inAppDetail?: boolean;
    isDemoProduct?: boolean;
    /** A demo product that the employer's plan pays for. */
    isCovered?: boolean;
  };

export type TelehealthCategory = {
  key: string | number;
  label: string;
  /** As in a product's `categories`; empty for all products. */
  value: string;
  icon?: IconName;
};

export type TelehealthProductList = { telehealthProducts?: TelehealthProduct[] };

/** `key` is "SG" for Singapore's set. */
export type TelehealthCategoryList = { key?: string; telehealthCategories?: TelehealthCategory[] };
