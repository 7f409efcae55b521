import { Card } from '#/components/elements/cards/Card';
import { Input } from '#/components/elements/fields/Input';
import type { MedicalQuestionnaireItem, OptionValue } from '#/store/entities/medical/types';
import { isBlank, optionOf, readRecord, readText, readValue, relationsOf } from '../answers';
import { ClinicPicker } from '../controls/ClinicPicker';
import { Options } from '../controls/Options';
import { Subheading } from '../controls/texts';
import type { BodyProps, Question } from './Question';

const A_PLACE_OF_MY_CHOICE = 'A_PLACE_OF_MY_CHOICE';
const AT_A_PARTNER_CLINIC = 'AT_A_PARTNER_CLINIC';

const ADDRESS_FIELDS = [
  { field: 'address', label: 'Address', placeholder: '12 Sunbird Lane' },
  { field: 'unitNumber', label: 'Unit Number', placeholder: '#04 - 88' },
  { field: 'postalCode', label: 'Postal Code', placeholder: '123456' },
  {
    field: 'specialInstructions',
    label: 'Special Instructions',
    placeholder: 'Call me before you arrive',
  },
] as const;

type Form = Record<(typeof ADDRESS_FIELDS)[number]['field'], string> & {
  place: OptionValue;
  clinicId: OptionValue;
};

const clinicsOf = ({ options }: MedicalQuestionnaireItem) =>
  relationsOf(optionOf(options, AT_A_PARTNER_CLINIC), 'OPTION')[0];

function AddressForm({ entry, form, change }: BodyProps<Form>) {
  const [relation] = relationsOf(optionOf(entry.options, A_PLACE_OF_MY_CHOICE), 'FORM_INPUT');
  if (!relation) return null;
  return (
    <>
      <Subheading text={relation.questions?.default} />
      <Card pb={0}>
        {ADDRESS_FIELDS.map(({ field, ...texts }) => (
          <Input
            key={field}
            {...texts}
            isBoxed
            isRequired
            value={form[field]}
            onChangeText={(text) => change({ [field]: text })}
          />
        ))}
      </Card>
    </>
  );
}

function Clinics({ entry, form, change }: BodyProps<Form>) {
  const relation = clinicsOf(entry);
  if (!relation) return null;
  return (
    <>
      <Subheading text={relation.questions?.default} />
      <ClinicPicker
        clinics={relation.options ?? []}
        selected={form.clinicId}
        onPress={(clinicId) => change({ clinicId })}
      />
    </>
  );
}

/** Where her sample is collected: at an address of her choice, or at a partner clinic. */
export const sampleLocation: Question<Form> = {
  initial: ({ stored }) => ({
    place: readValue(readRecord(stored.selectedOption).value),
    clinicId: readValue(readRecord(stored.clinic).value),
    address: readText(stored.address),
    unitNumber: readText(stored.unitNumber),
    postalCode: readText(stored.postalCode),
    specialInstructions: readText(stored.specialInstructions),
  }),
  isComplete: (form, { entry }) =>
    form.place === A_PLACE_OF_MY_CHOICE
      ? !ADDRESS_FIELDS.some(({ field }) => isBlank(form[field]))
      : form.place === AT_A_PARTNER_CLINIC &&
        optionOf(clinicsOf(entry)?.options, form.clinicId) !== undefined,
  toAnswer({ place, clinicId, ...address }, { entry }) {
    const clinic = optionOf(clinicsOf(entry)?.options, clinicId);
    return {
      ...address,
      selectedOption: optionOf(entry.options, place),
      clinic: clinic ?? '',
      clinicId: clinic?.value,
    };
  },
  render: (props) => (
    <>
      <Options
        options={props.entry.options}
        columns={2}
        selected={props.form.place}
        onPress={(place) => props.change({ place })}
      />
      {props.form.place === A_PLACE_OF_MY_CHOICE && <AddressForm {...props} />}
      {props.form.place === AT_A_PARTNER_CLINIC && <Clinics {...props} />}
    </>
  ),
};
