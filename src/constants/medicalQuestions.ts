/**
 * The questions of the medical services. An answer about her health, medicines or recent past
 * depends on the day: a later request asks again. Who she is and what she prefers is offered again.
 */
const DEPENDS_ON_DAY = {
  PROFILE: false,

  BRAND_USED: true,
  LAST_BC_PURCHASE: true,
  STATEMENT_BEST_APPLIES: true,
  MEDICAL_HISTORY: true,
  HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: true,
  DO_SMOKE: true,
  HAS_SMOKED: true,
  MEDICATION_BEING_TREATED: true,
  OTHER_MEDICAL_HISTORY: true,
  CHOOSE_MEDICATION: false,
  CHOOSE_PRODUCT_PACKAGE: false,

  EMERGENCY_CONTRACEPTION_USED: true,
  LAST_UNPROTECTED_INTERCOURSE: true,
  LAST_PERIOD_AT: true,
  NEGATIVE_BIRTH_CONTROL: true,
  PREFERRED_BRAND: false,
  PURCHASE_PREGNANCY_TEST: false,

  SKINCARE_GOALS: false,
  SKIN_TYPE: false,
  DESCRIBE_SKIN_CONDITION: true,
  PREGNANT_OR_BREASTFEEDING: true,
  HAVE_SIDE_EFFECTS_OR_ALLERGIC: true,
  ON_ACNE_OR_SKIN_TREATMENT: true,
  OTHER_MEDICATIONS_OR_SUPPLEMENTS: true,
  OTHER_CONDITION_OR_MEDICAL_HISTORY: true,

  PERIODS_USUAL_LAST_FOR: true,
  MENSTRUAL_CYCLE: true,
  CHOOSE_ILLNESS: true,
  SELECT_SYMPTOMS: true,
  HOW_TO_DEAL: true,

  HOW_LONG_HAD_SYMPTOMS: true,
  TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE: true,

  WHY_THINKING_STI_TEST: true,
  MORE_INFORMATION: true,
  SAMPLE_COLLECTION_LOCATION: false,

  LOOKING_FOR_HELP: true,
  IMPORTANT_TREATING_HAIR_LOSS: false,
  HAIR_LOSS_MEDICATION_OR_TREATMENT: true,
};

export type QuestionKey = keyof typeof DEPENDS_ON_DAY;

const dependsOnDay = new Map(Object.entries(DEPENDS_ON_DAY));

/** Whether a later request may start with the earlier answer. */
export const isLastingAnswer = (key: string) => dependsOnDay.get(key) === false;
