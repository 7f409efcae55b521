import {
  findMentions,
  getMentionValue,
  TRIGGER_MENTION_DOCTOR,
  TRIGGER_MENTION_GROUP_TAG,
  TRIGGER_MENTION_PRODUCT,
  TRIGGER_MENTION_USER,
} from '#/utils/mentions';

export const TAG_KINDS = {
  Mention: { trigger: TRIGGER_MENTION_USER, noun: 'user', icon: 'community-mention' },
  Product: { trigger: TRIGGER_MENTION_PRODUCT, noun: 'product', icon: 'community-product' },
  Doctor: { trigger: TRIGGER_MENTION_DOCTOR, noun: 'doctor', icon: 'community-doctor' },
  Group: { trigger: TRIGGER_MENTION_GROUP_TAG, noun: 'group', icon: 'community-group' },
} as const;
export type TagKind = keyof typeof TAG_KINDS;

/** A user, doctor, group or product. A product's id is its key. */
export type Tag = { id: string; name: string };

/** A comment being written: its text without products, and its products, newest first. */
export type Draft = { text: string; products: Tag[] };

export const getTags = (draft: Draft, kind: TagKind): Tag[] =>
  kind === 'Product' ? draft.products : findMentions(draft.text, TAG_KINDS[kind].trigger);

export const addTag = ({ text, products }: Draft, kind: TagKind, tag: Tag): Draft =>
  kind === 'Product'
    ? { text, products: [tag, ...products] }
    : { text: `${text}${getMentionValue(TAG_KINDS[kind].trigger, tag)} `, products };

const productMarkup = (product: Tag) => getMentionValue(TRIGGER_MENTION_PRODUCT, product);

export const getNewContent = ({ text, products }: Draft) =>
  [text, ...products.map(productMarkup)].join(' ');

export const getEditedContent = ({ text, products }: Draft) =>
  text + products.map((product) => `${productMarkup(product)} `).join('');
