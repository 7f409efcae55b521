import { Card } from '#/components/elements/cards/Card';
import { Input } from '#/components/elements/fields/Input';
import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireOption,
  OptionValue,
} from '#/records/medical';
import { isBlank, optionOf, readRecord, readText } from '../answers';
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
  selectedOption?: MedicalQuestionnaireOption;
  clinic: MedicalQuestionnaireOption | '';
  clinicId?: OptionValue;
};

const clinicsOf = ({ options }: MedicalQuestionnaireItem) =>
  optionOf(options, AT_A_PARTNER_CLINIC)?.relations?.[0]?.options ?? [];

const storedOption = (options: MedicalQuestionnaireOption[] | undefined, stored: unknown) =>
  optionOf(options, readRecord(stored).value);

const AddressForm = ({ form, change }: BodyProps<Form>) => (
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
);

const Clinics = ({ entry, form, change }: BodyProps<Form>) => (
  <ClinicPicker
    clinics={clinicsOf(entry)}
    selected={form.clinicId ?? ''}
    onPress={(clinicId) => change({ clinic: optionOf(clinicsOf(entry), clinicId), clinicId })}
  />
);

/** Where her sample is collected: at an address of her choice, or at a partner clinic. */
export const sampleLocation: Question<Form> = {
  initial({ entry, stored }) {
    const clinic = storedOption(clinicsOf(entry), stored.clinic);
    return {
      selectedOption: storedOption(entry.options, stored.selectedOption),
      clinic: clinic ?? '',
      clinicId: clinic?.value,
      address: readText(stored.address),
      unitNumber: readText(stored.unitNumber),
      postalCode: readText(stored.postalCode),
      specialInstructions: readText(stored.specialInstructions),
    };
  },
  isComplete: ({ selectedOption, ...form }) =>
    selectedOption?.value === A_PLACE_OF_MY_CHOICE
      ? !ADDRESS_FIELDS.some(({ field }) => isBlank(form[field]))
      : selectedOption?.value === AT_A_PARTNER_CLINIC && form.clinic !== '',
  hidden: ({ selectedOption }) =>
    selectedOption?.value === A_PLACE_OF_MY_CHOICE
      ? ['clinic', 'clinicId']
      : ADDRESS_FIELDS.map(({ field }) => field),
  Body(props) {
    const { entry, form, change } = props;
    const place = form.selectedOption?.value;
    return (
      <>
        <Options
          options={entry.options}
          columns={2}
          selected={place}
          onPress={(value) => change({ selectedOption: optionOf(entry.options, value) })}
        />
        <Subheading text={form.selectedOption?.relations?.[0]?.questions?.default} />
        {place === A_PLACE_OF_MY_CHOICE && <AddressForm {...props} />}
        {place === AT_A_PARTNER_CLINIC && <Clinics {...props} />}
      </>
    );
  },
};
