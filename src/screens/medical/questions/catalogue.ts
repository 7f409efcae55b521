import type {
  MedicalQuestionnaire,
  MedicalQuestionnaireOption,
  MedicationProduct,
} from '#/records/medical';
import { answerOf, entryOf, lastPurchaseOf, optionOf } from '../answers';

export const BIRTH_CONTROL_PATCH = 'PATCH';
const SAME_PRODUCT_STATEMENT = 1;

export const groupsOf = (option: MedicalQuestionnaireOption | undefined) =>
  Array.isArray(option?.data) ? option.data : [];

const productsOf = (option: MedicalQuestionnaireOption | undefined) =>
  groupsOf(option).flatMap(({ products }) => products);

/** The product that an answer of the medication step names, if it can be ordered. */
export const findProduct = (
  options: MedicalQuestionnaireOption[] | undefined,
  answer: { selectedOption?: unknown; selectedMedication?: unknown },
) =>
  productsOf(optionOf(options, answer.selectedOption)).find(
    ({ value, packSize }) => value === answer.selectedMedication && packSize?.length,
  );

/** A product whose packs are offered, and the pack that she bought last. */
export type Offer = { product: MedicationProduct; name: string; lastPackId?: unknown };

export function chosenOffer(record: MedicalQuestionnaire): Offer | undefined {
  const { options } = entryOf(record, 'CHOOSE_MEDICATION');
  const product = findProduct(options, answerOf(record, 'CHOOSE_MEDICATION'));
  return product && { product, name: product.name };
}

/** Her last purchase, if she wants the same again and it is still in the catalogue. */
export function repeatedOffer(record: MedicalQuestionnaire): Offer | undefined {
  const statement = answerOf(record, 'STATEMENT_BEST_APPLIES').selectedOption;
  const purchase = lastPurchaseOf(record);
  if (statement !== SAME_PRODUCT_STATEMENT || !purchase) return undefined;
  const lastPackId = purchase.replaceId || purchase.id;
  const product = entryOf(record, 'CHOOSE_MEDICATION')
    .options?.flatMap(productsOf)
    .find(({ packSize }) => packSize?.some(({ productId }) => productId === lastPackId));
  const name = purchase.replaceName || purchase.name;
  return product && { product, name: name ?? product.name, lastPackId };
}
