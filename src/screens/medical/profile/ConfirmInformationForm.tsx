import { Card } from '#/components/elements/cards/Card';
import { Field } from '#/components/elements/fields/Field';
import { Input } from '#/components/elements/fields/Input';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { BirthDateField } from '#/components/shared/BirthDateField';
import { chooseIdType } from '#/components/shared/photo/chooseIdType';
import { PhotoButtons } from '#/components/shared/photo/PhotoButtons';
import {
  NRIC_LENGTH,
  PHOTO_ID_TYPE,
  PHOTO_ID_TYPE_DATA,
  SEX_OPTIONS,
  YES_NO_OPTIONS,
} from '#/constants/formOptions';
import type { ProfileForm } from '#/records/medical';
import { MEDICAL_QUESTIONNAIRES_ENDPOINTS } from '#/store/endpoints';
import type { Errors } from '#/utils/validation';
import { Hint } from '../controls/texts';
import { answerAllergies, hasAllergies } from './profileForm';

const ALLERGY_OPTIONS = YES_NO_OPTIONS.map(({ label, value }) => ({ label, value: Number(value) }));

type Props = {
  saved: ProfileForm;
  inputs: ProfileForm;
  setInputs: (patch: Partial<ProfileForm>) => void;
  errors?: Errors<ProfileForm>;
};

export const ConfirmInformationForm = ({ saved, inputs, setInputs, errors }: Props) => (
  <>
    <Card pb={0}>
      <Input
        isBoxed
        label="Full Name"
        autoComplete="name"
        value={inputs.fullName}
        errorMessage={errors?.fullName?.[0]}
        onChangeText={(fullName) => setInputs({ fullName })}
      />
      <BirthDateField
        value={inputs.dateOfBirth}
        errorMessage={errors?.dateOfBirth?.[0]}
        onChange={(dateOfBirth) => setInputs({ dateOfBirth })}
      />
      <Field label="Sex" errorMessage={errors?.sex?.[0]}>
        <PickerSelect
          label="Sex"
          placeholder="Select..."
          items={SEX_OPTIONS}
          value={inputs.sex}
          onValueChange={(sex) => setInputs({ sex })}
        />
      </Field>
      <Field
        label="Drug Allergies"
        errorMessage={errors?.hasDrugAllergies?.[0]}
        renderErrorMessage={!hasAllergies(inputs)}
      >
        <PickerSelect
          label="Drug Allergies"
          placeholder="Select..."
          items={ALLERGY_OPTIONS}
          value={inputs.hasDrugAllergies === '' ? undefined : Number(hasAllergies(inputs))}
          onValueChange={(has) => setInputs(answerAllergies(inputs, Boolean(has)))}
        />
      </Field>
      {hasAllergies(inputs) && (
        <Input
          isBoxed
          placeholder="Drug Allergies..."
          value={inputs.drugAllergies}
          errorMessage={errors?.drugAllergies?.[0]}
          onChangeText={(drugAllergies) => setInputs({ drugAllergies })}
          mt={2}
        />
      )}
      <Field label="Photo ID Type" errorMessage={errors?.photoIDType?.[0]}>
        <PickerSelect
          label="Photo ID Type"
          placeholder="Select..."
          items={PHOTO_ID_TYPE_DATA}
          value={inputs.photoIDType}
          onValueChange={(photoIDType) =>
            setInputs(chooseIdType(photoIDType, inputs, saved, 'idNumber', 'photoIDURL'))
          }
        />
      </Field>
      <Input
        isBoxed
        label="ID Number"
        autoCorrect={false}
        maxLength={inputs.photoIDType === PHOTO_ID_TYPE.NRIC ? NRIC_LENGTH : undefined}
        value={inputs.idNumber}
        errorMessage={errors?.idNumber?.[0]}
        onChangeText={(idNumber) => setInputs({ idNumber })}
      />
    </Card>
    <PhotoButtons
      viewTitle="View Photo ID"
      uploadTitle={inputs.photoIDURL ? 'Upload ID' : 'Upload New ID'}
      module="PHOTO_ID"
      endpoint={MEDICAL_QUESTIONNAIRES_ENDPOINTS.FILE_UPLOAD}
      photoUrl={inputs.photoIDURL}
      onImageUploaded={(photoIDURL) => setInputs({ photoIDURL })}
    />
    {inputs.photoIDURL ? null : <Hint text="Upload a photo of your ID to continue." />}
  </>
);
