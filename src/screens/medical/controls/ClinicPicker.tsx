import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { MapView } from '#/components/elements/pictures/MapView';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import type { MedicalQuestionnaireOption, OptionValue } from '#/records/medical';
import { arrayAverage } from '#/utils/lists';

/** The map moves once the row has scrolled to the pressed clinic. */
const MAP_DELAY_MS = 500;

const pointOf = ({ lat = 0, lng = 0, name = '' }: MedicalQuestionnaireOption) => ({
  latitude: lat,
  longitude: lng,
  title: name,
});

/** Close up on the selected clinic, else all of them. */
function regionOf(clinics: MedicalQuestionnaireOption[], selected?: MedicalQuestionnaireOption) {
  const points = (selected ? [selected] : clinics).map(pointOf);
  if (points.length === 0) return undefined;
  const [offset, span] = selected ? [0, 0.005] : [0.001, 0.2];
  return {
    latitude: arrayAverage(points.map(({ latitude }) => latitude)) + offset,
    longitude: arrayAverage(points.map(({ longitude }) => longitude)) + offset,
    latitudeDelta: span,
    longitudeDelta: span,
  };
}

type Props = {
  clinics: MedicalQuestionnaireOption[];
  selected: OptionValue;
  onPress: (value: OptionValue) => void;
};

/** A map of the partner clinics above a row of their names. */
export function ClinicPicker({ clinics, selected, onPress }: Props) {
  const row = useRef<ScrollViewInstance>(null);
  const offsets = useRef(new Map<OptionValue, number>());
  const [closeUp, setCloseUp] = useState<MedicalQuestionnaireOption>();
  const points = clinics.map(pointOf);

  const scrollTo = (value: OptionValue, animated: boolean) =>
    row.current?.scrollTo({ x: (offsets.current.get(value) ?? 0) - screenPadding, animated });

  function select(clinic: MedicalQuestionnaireOption) {
    onPress(clinic.value);
    scrollTo(clinic.value, !isMotionReduced());
    setTimeout(() => setCloseUp(clinic), MAP_DELAY_MS);
  }

  return (
    <>
      <MapView
        label="Partner clinics"
        region={regionOf(clinics, closeUp)}
        markers={points}
        polygon={points}
      />
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.clinics}
      >
        {clinics.map((clinic) => {
          const isSelected = clinic.value === selected;
          return (
            <View
              key={clinic.value}
              onLayout={({ nativeEvent }) => {
                offsets.current.set(clinic.value, nativeEvent.layout.x);
                if (isSelected) scrollTo(selected, false);
              }}
            >
              <Button
                variant="toggle"
                title={clinic.name}
                titleFontWeight="semiBold"
                selected={isSelected}
                onPress={() => select(clinic)}
                buttonStyle={[styles.clinic, isSelected && styles.selected]}
                titleStyle={{ color: isSelected ? color.textLighter : color.text }}
              />
            </View>
          );
        })}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginHorizontal: -screenPadding },
  clinics: { gap: spacing[2], paddingHorizontal: screenPadding, paddingVertical: spacing[1] },
  // Only the background is faded, so that the other names stay readable.
  clinic: {
    borderWidth: 2,
    borderColor: color.transparent,
    backgroundColor: `${palette.outerSpace}33`,
  },
  selected: { borderColor: color.primaryBackground, backgroundColor: palette.white },
});
