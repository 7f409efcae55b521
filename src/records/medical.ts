import type { IconName } from '#/constants/IconName';
import type { MethodKey } from '#/constants/medicalServices';
import type { ActionButton } from './actionPlans';
import type { RecordId } from './RecordId';

/** Option values keep the type that the server gives them: 1 is not "1". */
export type OptionValue = string | number;
type Price = string | number;

type ElementType = {
  name?: 'inputArea' | 'inputText' | 'selectedOption';
  type?: 'QUESTION' | 'DESCRIPTION' | 'OPTION' | 'FORM_INPUT';
  placeholder?: string;
};

export type MedicalQuestionnaireOption = {
  label: string;
  value: OptionValue;
  icon?: IconName;
  /** What she must know at once, shown while this option is selected. */
  descriptions?: { default?: string[] };
  /** Follow-ups, shown while this option is selected. */
  relations?: MedicalQuestionnaireRelation[];
  /** The products of a kind of medication, or the details of an emergency contraceptive. */
  data?: MedicationGroup[] | EmergencyBrand;
  /** A partner clinic has a name and a position. */
  name?: string;
  lat?: number;
  lng?: number;
};

export type MedicalQuestionnaireRelation = {
  key?: string;
  elementType?: ElementType;
  questions?: { default?: string };
  descriptions?: { default?: string[] };
  options?: MedicalQuestionnaireOption[];
};

type MedicationGroup = { title?: string; products: MedicationProduct[] };

export type MedicationProduct = {
  value: OptionValue;
  name: string;
  subName?: string;
  icon: IconName;
  /** The currency sign. */
  unit?: string;
  price: Price;
  description?: string[];
  packSize?: MedicationPack[];
};

export type MedicationPack = {
  productId: OptionValue;
  title: string;
  pricePerPack: Price;
  totalPrice: Price;
  icon: IconName;
  description?: string;
  isDefault?: boolean;
  deliveryInfoKey?: string;
  deliveryDescription?: string;
};

export type EmergencyBrand = {
  productId: OptionValue;
  name: string;
  unit: string;
  price: Price;
  ingredient: string;
  content?: string[];
  description?: string;
};

export type KeyedLabel = { key: string; label: string };

export type StiTestPackage = {
  productId: OptionValue;
  label: string;
  price: Price;
  description?: string;
  paymentLogo?: string;
  /** Keys of the entry's `defineInclude`. */
  includes?: string[];
  extended?: KeyedLabel[];
};

/** `replaceId` and `replaceName` name the product that is now sold in its place. */
export type LastPurchase = {
  id?: OptionValue;
  name?: string;
  replaceId?: OptionValue;
  replaceName?: string;
};

/** One question, or the start, profile, sorry or purchase-not-found page. */
export type MedicalQuestionnaireItem = {
  key?: string;
  index?: number | string;
  icon?: IconName;
  checkoutStep?: 1 | 2 | 3;
  questions?: { default?: string; sub?: string; sub1?: string; product?: LastPurchase };
  descriptions?: { default?: string[]; sub?: string };
  options?: MedicalQuestionnaireOption[];
  optionsNo?: MedicalQuestionnaireOption[];
  happyOptions?: MedicalQuestionnaireOption[];
  medicationOptions?: MedicalQuestionnaireOption[];
  bloodOptions?: MedicalQuestionnaireOption[];
  retinoidMedicationOptions?: MedicalQuestionnaireOption[];
  symptomOther?: MedicalQuestionnaireOption[];
  elementType?: ElementType;
  data?: StiTestPackage[];
  defineInclude?: KeyedLabel[];
  deliveryInfo?: { key: string; value: string }[];
  paymentLogo?: string;
  actions?: ActionButton[];
  abouts?: { icon: IconName; title: string; descriptions?: { default?: string[] } }[];
  userReviews?: { content: string; userName: string }[];
};

/** The user's profile in the web shop; its `dateOfBirth` is "DD-MM-YYYY". */
export type WpAuthUser = {
  wpUserId?: RecordId;
  fullName?: string;
  dateOfBirth?: string;
  sex?: string;
  drugAllergies?: string;
  photoIDType?: string;
  idNumber?: string;
  photoIDURL?: string;
};

/** The fields differ from question to question. */
export type AnswerData = Record<string, unknown>;

/** The answer of the submitting screen also repeats its `key`. */
export type QuestionnaireAnswer = { data: AnswerData; index: number | string; key?: string };
export type AnswerMap = Partial<Record<string, QuestionnaireAnswer>>;

export type MedicalQuestionnaire = {
  questionnaires?: MedicalQuestionnaireItem[];
  collectData?: AnswerMap;
  /** Who she was when she last confirmed it. */
  wpAuthUser?: WpAuthUser;
};

/** Who she is, as the profile page of every service asks it. */
export type ProfileForm = {
  wpUserId: OptionValue;
  fullName: string;
  /** "YYYY-MM-DD". */
  dateOfBirth: string;
  sex: string;
  drugAllergies: string;
  /** Holds the saved allergies text until she picks yes or no; empty if she has never answered. */
  hasDrugAllergies: boolean | string;
  photoIDType: string;
  idNumber: string;
  photoIDURL: string;
};

export type MedicalQuestionnaireSubmission = {
  data: AnswerMap;
  wpUserId?: RecordId;
  methodKey: MethodKey;
  /** The server refuses to replace what she has saved since. */
  wpAuthUser?: WpAuthUser;
};

export type MedicalQuestionnaireResult = {
  booking?: boolean;
  /** The kind of booking: its length in minutes, or null for a test. */
  slotTime?: number | null;
  medical?: { id: RecordId };
};

export type AppointmentDate = { date: string; canBooking?: boolean };
export type AppointmentTime = { id?: RecordId; startTime: string; endTime: string };

/** `startTime` is null for an order that needs no appointment. */
export type AppointmentBooking = { startTime: string | null; userQuestionnaireId: RecordId };
