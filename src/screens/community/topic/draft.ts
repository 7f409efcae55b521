import {
  findMentions,
  getMentionValue,
  TRIGGER_MENTION_DOCTOR,
  TRIGGER_MENTION_GROUP_TAG,
  TRIGGER_MENTION_PRODUCT,
  TRIGGER_MENTION_USER,
} from '#/utils/mentions';

/** A comment being written: its text without products, and its products, newest first. */
export type Draft = {
  text: string;
  products: { id: string; name: string }[];
  /** The version of the comment that she is editing. */
  editedAt?: string | null;
  /** Her latest comment with this text when she sent this one, which the server may have without a response. */
  sentAfter?: number;
};

export const MENTION_KINDS = {
  Mention: { trigger: TRIGGER_MENTION_USER, noun: 'user', icon: 'community-mention' },
  Product: { trigger: TRIGGER_MENTION_PRODUCT, noun: 'product', icon: 'community-product' },
  Doctor: { trigger: TRIGGER_MENTION_DOCTOR, noun: 'doctor', icon: 'community-doctor' },
  Group: { trigger: TRIGGER_MENTION_GROUP_TAG, noun: 'group', icon: 'community-group' },
} as const;
export type MentionKind = keyof typeof MENTION_KINDS;

/** A user, doctor, group or product. A product's id is its key. */
export type Mention = Draft['products'][number];

export const getMentions = (draft: Draft, kind: MentionKind): Mention[] =>
  kind === 'Product' ? draft.products : findMentions(draft.text, MENTION_KINDS[kind].trigger);

export const addMention = (
  { text, products }: Draft,
  kind: MentionKind,
  mention: Mention,
): Draft =>
  kind === 'Product'
    ? { text, products: [mention, ...products] }
    : { text: `${text}${getMentionValue(MENTION_KINDS[kind].trigger, mention)} `, products };

const toStoredProduct = (product: Mention) => getMentionValue(TRIGGER_MENTION_PRODUCT, product);

export const getNewContent = ({ text, products }: Draft) =>
  [text, ...products.map(toStoredProduct)].join(' ');

export const getEditedContent = ({ text, products }: Draft) =>
  text + products.map((product) => `${toStoredProduct(product)} `).join('');
