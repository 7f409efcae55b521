/** Category names, as the server writes them in a product's `categories`. */
export const CATEGORY_ALL_VALUE = '';
export const CATEGORY_BIRTH_CONTROL_VALUE = 'Birth Control';
export const SG_CONSULTATION_CATEGORY = 'Consultation';
export const PH_CONSULTATION_CATEGORY = 'Consultations';
export const SG_SUPPLEMENT_CATEGORY = 'Supplements';

/** The `type` of a supplement's options that are fragrances. */
export const PRODUCT_FRAGRANCE = 'Fragrance';
export const OUT_OF_STOCK = 'OUT_OF_STOCK';

/** Navigation names of the products that the birth-control reminder opens. */
export const BIRTH_CONTROL_PILLS = 'BIRTH_CONTROL_PILLS';
export const BIRTH_CONTROL_PATCHES = 'BIRTH_CONTROL_PATCHES';

/** The shop's page for a birth-control refill. */
export const REFILL_SLUG = 'birth-control-renewal';

/** The files of the product pages' pictures, by the names that the API sends. */
export const PRODUCT_PICTURES = {
  'related-product-bc-pills': 'birth-control-pills-transbg',
  'related-product-bc-patch': 'birth-control-patch',
  'emergency-contraception': 'emergency-contraception',
  'sexual-health-teleconsultation': 'sexual-health-teleconsultation',
  'sti-test': 'sti-test',
  'bc-consult': 'bc-consult',
  'acne-consult': 'acne-consult',
  'hair-loss-consult': 'hair-loss-consult',
  'menstrual-health-consult': 'menstrual-health-consult',
  'std-teleconsultation-request': 'std-teleconsultation-request',
} as const;

export type ProductPicture = keyof typeof PRODUCT_PICTURES;
