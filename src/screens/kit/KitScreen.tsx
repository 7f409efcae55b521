import { Screen } from '#/components/elements/Screen';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { ButtonsSection } from './ButtonsSection';
import { CalendarSection } from './CalendarSection';
import { CardsSection } from './CardsSection';
import { FieldsSection } from './FieldsSection';
import { IconsSection } from './IconsSection';
import { OverlaysSection } from './OverlaysSection';
import { PickersSection } from './PickersSection';
import { TextSection } from './TextSection';

/** Every element in every variant and state, to look at and to try. */
export function KitScreen() {
  return (
    <>
      <Wallpaper />
      <Screen preset="scroll" px="screen" py={7}>
        <Text variant="titleX" mb={8}>
          The kit
        </Text>
        <TextSection />
        <ButtonsSection />
        <FieldsSection />
        <CardsSection />
        <IconsSection />
        <PickersSection />
        <CalendarSection />
        <OverlaysSection />
      </Screen>
    </>
  );
}
