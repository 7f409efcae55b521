import { NRIC_LENGTH, PHOTO_ID_TYPE } from '#/constants/formOptions';
import type { MedicalQuestionnaire, ProfileForm } from '#/records/medical';
import type { Profile } from '#/store/entities/medical/medicalQuestionnaires';
import { convertDMYToYMD, isUnderAge } from '#/utils/dates';
import { trimSpaces } from '#/utils/text';
import type { Rules } from '#/utils/validation';
import { answerOf, GENERAL_PROFILE_KEY, readRecord } from '../answers';
import type { ProfileStep } from '../services/Service';

const NO_DRUG_ALLERGIES = 'NO';

export const storedProfileOf = (record: MedicalQuestionnaire) =>
  readRecord(answerOf(record, GENERAL_PROFILE_KEY).user);

export const toProfileForm = ({ saved, changes }: Profile): ProfileForm => ({
  wpUserId: saved.wpUserId || '',
  fullName: saved.fullName || '',
  dateOfBirth: convertDMYToYMD(saved.dateOfBirth),
  sex: saved.sex || '',
  drugAllergies: saved.drugAllergies || '',
  hasDrugAllergies: saved.drugAllergies || '',
  photoIDType: saved.photoIDType || '',
  idNumber: saved.idNumber || '',
  photoIDURL: saved.photoIDURL || '',
  ...changes,
});

const isNone = (text: string) => text.toUpperCase() === NO_DRUG_ALLERGIES;

/** Only a saved "no" means none: what she is typing may be the start of "Novocaine". */
export const hasAllergies = ({ hasDrugAllergies: answer }: ProfileForm) =>
  typeof answer === 'string' ? answer !== '' && !isNone(answer) : answer;

/** Her choice of yes or no. Which allergies she has is kept, in case she corrects it back. */
export const answerAllergies = ({ drugAllergies }: ProfileForm, hasDrugAllergies: boolean) => ({
  hasDrugAllergies,
  drugAllergies: isNone(drugAllergies) ? '' : drugAllergies,
});

export const PROFILE_RULES: Rules<ProfileForm> = {
  fullName: { presence: true },
  dateOfBirth: { presence: true },
  sex: { presence: true },
  hasDrugAllergies: { presence: { message: '^Please choose Yes or No' } },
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
    ...(form.hasDrugAllergies === false && { drugAllergies: '' }),
    fullName: trimSpaces(form.fullName),
    isPickingDate: hasPhotoIDNumber,
    [hasPhotoIDNumber ? 'photoIDNumber' : 'idNumber']: trimSpaces(form.idNumber),
  },
});

export const isStopped = ({ sex, dateOfBirth }: ProfileForm, { stops }: ProfileStep) =>
  stops !== undefined && (sex === 'Male' || isUnderAge(dateOfBirth));
