import { NRIC_LENGTH, PHOTO_ID_TYPE } from '#/constants/formOptions';
import type { MedicalQuestionnaire, OptionValue } from '#/store/entities/medical/types';
import { checkYMDIsValid, convertDMYToYMD, isUnderAge } from '#/utils/dates';
import { trimSpaces } from '#/utils/text';
import type { Rules } from '#/utils/validation';
import { answerOf, GENERAL_PROFILE_KEY, readRecord, readText, readValue } from '../answers';
import type { ProfileStep } from '../services/Service';

const NO_DRUG_ALLERGIES = 'NO';

export type ProfileForm = {
  wpUserId: OptionValue;
  fullName: string;
  dateOfBirth: string;
  sex: string;
  drugAllergies: string;
  /** Holds the stored allergies text until she picks yes or no. */
  hasDrugAllergies: boolean | string;
  photoIDType: string;
  idNumber: string;
  photoIDURL: string;
};

export const storedProfileOf = (record: MedicalQuestionnaire) =>
  readRecord(answerOf(record, GENERAL_PROFILE_KEY).user);

/** Each field from her stored answer, else from her profile in the shop. */
export function initialProfile(record: MedicalQuestionnaire): ProfileForm {
  const stored = storedProfileOf(record);
  const shop = readRecord(record.wpAuthUser);
  const text = (field: keyof ProfileForm) => readText(stored[field]) || readText(shop[field]);
  return {
    wpUserId: readValue(stored.wpUserId) || readValue(shop.wpUserId),
    fullName: text('fullName'),
    dateOfBirth:
      checkYMDIsValid(readText(stored.dateOfBirth)) || convertDMYToYMD(readText(shop.dateOfBirth)),
    sex: text('sex'),
    drugAllergies: text('drugAllergies'),
    hasDrugAllergies: text('drugAllergies') || false,
    photoIDType: text('photoIDType'),
    idNumber: text('idNumber'),
    photoIDURL: text('photoIDURL'),
  };
}

/** Only a stored "no" means none: what she is typing may be the start of "Novocaine". */
export const hasAllergies = ({ hasDrugAllergies }: ProfileForm) =>
  typeof hasDrugAllergies === 'string'
    ? hasDrugAllergies.toUpperCase() !== NO_DRUG_ALLERGIES
    : hasDrugAllergies;

export const PROFILE_RULES: Rules<ProfileForm> = {
  fullName: { presence: true },
  dateOfBirth: { presence: true },
  sex: { presence: true },
  drugAllergies: (_, form) =>
    hasAllergies(form) ? { presence: { message: "^Drug allergies can't be blank" } } : undefined,
  photoIDType: { presence: { message: "^Photo ID Type can't be blank" } },
  idNumber: (_, { photoIDType }) => ({
    presence: { message: "^ID Number can't be blank" },
    ...(photoIDType === PHOTO_ID_TYPE.NRIC && {
      length: {
        maximum: NRIC_LENGTH,
        tokenizer: trimSpaces,
        tooLong: '^ID Number is too long (maximum is %{count} characters)',
      },
    }),
  }),
};

export const toProfileAnswer = (form: ProfileForm, { hasPhotoIDNumber = false }: ProfileStep) => ({
  user: {
    ...form,
    fullName: trimSpaces(form.fullName),
    isPickingDate: hasPhotoIDNumber,
    [hasPhotoIDNumber ? 'photoIDNumber' : 'idNumber']: trimSpaces(form.idNumber),
  },
});

export const isStopped = ({ sex, dateOfBirth }: ProfileForm, { stops }: ProfileStep) =>
  stops !== undefined && (sex === 'Male' || isUnderAge(dateOfBirth));
