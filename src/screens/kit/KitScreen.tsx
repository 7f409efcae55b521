import { useWindowDimensions } from 'react-native';
import { Screen } from '#/components/elements/layout/Screen';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { ButtonsSection } from './ButtonsSection';
import { CalendarSection } from './CalendarSection';
import { CardsSection } from './CardsSection';
import { FieldsSection } from './FieldsSection';
import { IconsSection } from './IconsSection';
import { ListsSection } from './ListsSection';
import { OverlaysSection } from './OverlaysSection';
import { PickersSection } from './PickersSection';
import { PicturesSection } from './PicturesSection';
import { SlidersSection } from './SlidersSection';
import { TextSection } from './TextSection';
import { UnlinkedPagesSection } from './UnlinkedPagesSection';

/** A gallery of every element, variant and state. */
export function KitScreen({ onOpenApp }: { onOpenApp: () => void }) {
  const { width, height } = useWindowDimensions();

  return (
    <Screen preset="scroll" px="screen" py={7} backgroundColor={color.pageBackground}>
      <Text variant="titleX">The kit</Text>
      <Text variant="small" color={color.textSecondary} mb={8}>
        {`In a window of ${width} x ${height}`}
      </Text>
      <UnlinkedPagesSection onOpenApp={onOpenApp} />
      <TextSection />
      <ButtonsSection />
      <FieldsSection />
      <CardsSection />
      <IconsSection />
      <PickersSection />
      <CalendarSection />
      <ListsSection />
      <SlidersSection />
      <OverlaysSection />
      <PicturesSection />
    </Screen>
  );
}
