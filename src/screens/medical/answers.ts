import type { QuestionKey } from '#/constants/medicalQuestions';
import type {
  AnswerData,
  MedicalQuestionnaire,
  MedicalQuestionnaireItem,
  MedicalQuestionnaireOption,
  MedicalQuestionnaireRelation,
  OptionValue,
  QuestionnaireAnswer,
} from '#/records/medical';
import type { ServiceRecord } from '#/store/entities/medical/medicalQuestionnaires';
import { trimSpaces } from '#/utils/text';
import type { FieldRules } from '#/utils/validation';

export const GENERAL_PROFILE_KEY = 'PROFILE';
export const GENERAL_INVALID_KEY = 'INVALID';

export const YES = 'YES';
export const NO = 'NO';
export const NONE_VALUE = 'NONE';
export const NONE_OF_THE_ABOVE_VALUE = 'NONE_OF_THE_ABOVE';

const MISSING = {};

export const entryOf = (record: MedicalQuestionnaire, key: string): MedicalQuestionnaireItem =>
  record.questionnaires?.find((entry) => entry.key === key) ?? MISSING;

export const answerOf = (record: MedicalQuestionnaire, key: QuestionKey): AnswerData =>
  record.collectData?.[key]?.data ?? MISSING;

/** With what is hidden on the page, which returns when she corrects her answer back. */
export const enteredOf = (record: ServiceRecord, key: QuestionKey): AnswerData =>
  record.entered?.[key] ?? answerOf(record, key);

export const withAnswer = (
  record: MedicalQuestionnaire,
  answer: Required<QuestionnaireAnswer>,
): MedicalQuestionnaire => ({
  ...record,
  collectData: { ...record.collectData, [answer.key]: answer },
});

export const lastPurchaseOf = (record: MedicalQuestionnaire) =>
  entryOf(record, 'LAST_BC_PURCHASE').questions?.product;

// Stored answers come back from the server: a field of another shape counts as empty.
export const readText = (field: unknown) => (typeof field === 'string' ? field : '');

export const readValue = (field: unknown): OptionValue =>
  typeof field === 'number' ? field : readText(field);

export const readList = (field: unknown): unknown[] => (Array.isArray(field) ? field : []);

export const readRecord = (field: unknown): AnswerData =>
  typeof field === 'object' && field !== null ? { ...field } : {};

export const readValues = (field: unknown) =>
  Object.fromEntries(
    Object.entries(readRecord(field)).map(([key, value]) => [key, readValue(value)]),
  );

export const optionOf = (options: readonly MedicalQuestionnaireOption[] = [], value: unknown) =>
  options.find((option) => option.value === value);

export const isText = ({ elementType }: MedicalQuestionnaireRelation) =>
  elementType?.name === 'inputArea' || elementType?.name === 'inputText';

export const isBlank = (value: OptionValue = '') => String(value).trim() === '';

export const MIN_TEXT_LENGTH = 5;

export const freeTextRules = (maximum?: number): FieldRules => ({
  presence: { message: "^This field can't be blank" },
  length: {
    minimum: MIN_TEXT_LENGTH,
    maximum,
    tokenizer: trimSpaces,
    tooShort: '^This field is too short (minimum is %{count} characters)',
    tooLong: '^This field is too long (maximum is %{count} characters)',
  },
});
