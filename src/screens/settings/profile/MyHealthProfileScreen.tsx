import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { BLOOD_OPTIONS, SEX_OPTIONS } from '#/constants/formOptions';
import { MESSAGES } from '#/constants/messages';
import { useAskToLeave } from '#/hooks/useAskToLeave';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { updateCurrentUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { SettingsPage } from '../SettingsPage';
import { formatMeasure, type Measure, parseMeasure, UNITS } from './measures';
import { SelectField } from './SelectField';

const FIELDS = ['height', 'weight', 'bloodType', 'drugAllergies', 'sex'] as const;

export function MyHealthProfileScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { addMessage } = useNotification();
  const { loading } = useRequestState(updateCurrentUser);
  const { inputs, setInputs } = useInput(
    {
      height: formatMeasure('height', user.height),
      weight: formatMeasure('weight', user.weight),
      bloodType: user.bloodType ?? '',
      drugAllergies: user.drugAllergies ?? '',
      sex: user.sex ?? '',
    },
    { hasPagination: false },
  );

  // An emptied field is sent as null, which removes the stored value.
  const data = {
    height: parseMeasure('height', inputs.height),
    weight: parseMeasure('weight', inputs.weight),
    bloodType: inputs.bloodType || null,
    drugAllergies: inputs.drugAllergies.trim() || null,
    sex: inputs.sex || null,
  };
  const isValid = !Number.isNaN(data.height) && !Number.isNaN(data.weight);
  const changed = FIELDS.filter((name) => data[name] !== (user[name] || null));
  useAskToLeave(changed.length > 0 && !loading);

  function measureField(name: Measure) {
    const isNumber = !Number.isNaN(data[name]);
    return {
      value: inputs[name],
      errorMessage: isNumber ? undefined : `Enter a number in ${UNITS[name]}`,
      onChangeText: (text: string) => setInputs({ [name]: text }),
      onBlur: () => isNumber && setInputs({ [name]: formatMeasure(name, data[name]) }),
    };
  }

  async function handleSubmit() {
    const changes = Object.fromEntries(changed.map((name) => [name, data[name]]));
    const saved = await dispatch(updateCurrentUser({ id: user.id, data: changes }));
    if (requestOK(saved, updateCurrentUser)) {
      addMessage(MESSAGES.PersonalScreen.success, { type: 'success' });
    }
  }

  return (
    <SettingsPage>
      <Card pb={0} mb={5}>
        <SectionTitle text="Basic Information" mt={0} mb={4} />
        <FieldInput label="Height" keyboardType="decimal-pad" {...measureField('height')} />
        <FieldInput label="Weight" keyboardType="decimal-pad" {...measureField('weight')} />
        <SelectField
          label="Blood Type"
          items={BLOOD_OPTIONS}
          value={inputs.bloodType}
          onChange={(bloodType) => setInputs({ bloodType })}
        />
        <FieldInput
          label="Drug Allergies"
          value={inputs.drugAllergies}
          onChangeText={(drugAllergies) => setInputs({ drugAllergies })}
        />
        <SelectField
          label="Gender"
          items={SEX_OPTIONS}
          value={inputs.sex}
          onChange={(sex) => setInputs({ sex })}
        />
      </Card>
      <Button
        variant="primary"
        title="Submit"
        loading={loading}
        disabled={!isValid || changed.length === 0}
        onPress={handleSubmit}
      />
    </SettingsPage>
  );
}
