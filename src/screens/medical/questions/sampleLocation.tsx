import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/Button';
import { Card } from '#/components/elements/Card';
import { Input } from '#/components/elements/Input';
import { MapView } from '#/components/elements/MapView';
import { screenPadding, spacing } from '#/constants/theme';
import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireOption,
  OptionValue,
} from '#/store/entities/medical/types';
import { isBlank, optionOf, readRecord, readText, readValue, relationsOf } from '../answers';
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

const pointOf = ({ lat = 0, lng = 0, name = '' }: MedicalQuestionnaireOption) => ({
  latitude: lat,
  longitude: lng,
  title: name,
});

const mean = (numbers: number[]) => numbers.reduce((sum, next) => sum + next, 0) / numbers.length;

/** Close up on the selected clinic, else all of them. */
function regionOf(clinics: MedicalQuestionnaireOption[], selected?: MedicalQuestionnaireOption) {
  const points = (selected ? [selected] : clinics).map(pointOf);
  if (points.length === 0) return undefined;
  const [offset, span] = selected ? [0, 0.005] : [0.001, 0.2];
  return {
    latitude: mean(points.map(({ latitude }) => latitude)) + offset,
    longitude: mean(points.map(({ longitude }) => longitude)) + offset,
    latitudeDelta: span,
    longitudeDelta: span,
  };
}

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

function ClinicPicker({ entry, form, change }: BodyProps<Form>) {
  const relation = clinicsOf(entry);
  if (!relation) return null;
  const clinics = relation.options ?? [];
  const points = clinics.map(pointOf);
  return (
    <>
      <Subheading text={relation.questions?.default} />
      <MapView
        label="Partner clinics"
        region={regionOf(clinics, optionOf(clinics, form.clinicId))}
        markers={points}
        polygon={points}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.clinics}
      >
        {clinics.map(({ value, name }) => (
          <Button
            key={value}
            variant="toggle"
            title={name}
            titleFontWeight="semiBold"
            selected={value === form.clinicId}
            onPress={() => change({ clinicId: value })}
          />
        ))}
      </ScrollView>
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
        scrolls
        selected={props.form.place}
        onPress={(place) => props.change({ place })}
      />
      {props.form.place === A_PLACE_OF_MY_CHOICE && <AddressForm {...props} />}
      {props.form.place === AT_A_PARTNER_CLINIC && <ClinicPicker {...props} />}
    </>
  ),
};

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginHorizontal: -screenPadding },
  clinics: { gap: spacing[2], paddingHorizontal: screenPadding, paddingVertical: spacing[1] },
});
