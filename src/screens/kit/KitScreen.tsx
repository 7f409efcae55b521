import { Screen } from '#/components/elements/Screen';
import { Text } from '#/components/elements/Text';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { palette } from '#/constants/theme';
import { ButtonsSection } from './ButtonsSection';
import { OverlaysSection } from './OverlaysSection';
import { PickersSection } from './PickersSection';
import { TextSection } from './TextSection';

/** Every element in every variant and state, to look at and to try. */
export function KitScreen() {
  return (
    <>
      <Wallpaper />
      <Screen preset="scroll" px="screen" py={7} backgroundColor={palette.white}>
        <Text variant="titleX" mb={8}>
          The kit
        </Text>
        <TextSection />
        <ButtonsSection />
        <PickersSection />
        <OverlaysSection />
      </Screen>
    </>
  );
}
