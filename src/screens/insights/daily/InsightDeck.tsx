import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Pager } from '#/components/elements/lists/Pager';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { Text } from '#/components/elements/text/Text';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import type { InsightGroup } from '#/records/insights';
import type { InsightSlide } from '#/store/entities/insights/insights';
import { InsightCard } from './InsightCard';

/** The space on either side of a card, in which its neighbours show. */
const INSET = 35;

type InsightDeckProps = { groups: readonly InsightGroup[]; slides: readonly InsightSlide[] };

/** The group buttons and the cards, kept in step. */
export function InsightDeck({ groups, slides }: InsightDeckProps) {
  const { width } = useWindowDimensions();
  const [position, setPosition] = useState({ card: 0, group: 0, isTurned: false });

  const showCard = (card: number, isTurned = false) =>
    setPosition({ card, group: slides[card]?.parentIndex ?? 0, isTurned });

  // Each new response starts at its first card.
  useEffect(
    () => setPosition({ card: 0, group: slides[0]?.parentIndex ?? 0, isTurned: false }),
    [slides],
  );

  function selectGroup(group: number) {
    const firstCard = slides.findIndex(({ parentIndex }) => parentIndex === group);
    setPosition({ card: firstCard < 0 ? position.card : firstCard, group, isTurned: false });
  }

  const turnTo = (card: number) => ({
    disabled: !slides[card],
    onPress: () => showCard(card, true),
  });

  return (
    <>
      <View>
        <HorizontalOptions
          categories={groups.map(({ id, name }, value) => ({ value, label: name, isEmpty: !id }))}
          selectedCategory={position.group}
          contentContainerStyle={styles.groups}
          itemComponent={({ value, label, isEmpty }) => {
            const isSelected = value === position.group;
            const borderColor = isSelected ? color.text : color.textReverse;
            return (
              <Button
                variant="toggle"
                title={isEmpty ? undefined : label}
                aria-label={label}
                selected={isSelected}
                onPress={() => selectGroup(value)}
                buttonStyle={[
                  styles.group,
                  !isSelected && styles.unselected,
                  isEmpty && [styles.empty, { borderColor }],
                ]}
              />
            );
          }}
        />
      </View>
      <Pager
        label="Insights"
        pageShare={1 - (2 * INSET) / width}
        index={position.card}
        onIndexChange={(card) => showCard(card)}
        takesFocus={position.isTurned}
        pages={slides.map((slide) => (
          <InsightCard
            key={`${slide.parentIndex} ${slide.id}`}
            insight={slide}
            width={width - 2 * INSET}
          />
        ))}
      />
      {slides.length > 1 && (
        <Row.C style={styles.turner}>
          <Arrow name="chevron-back" label="Previous card" {...turnTo(position.card - 1)} />
          <Text color={color.textSecondary} text={`${position.card + 1} of ${slides.length}`} />
          <Arrow name="chevron-forward" label="Next card" {...turnTo(position.card + 1)} />
        </Row.C>
      )}
    </>
  );
}

type ArrowProps = {
  name: 'chevron-back' | 'chevron-forward';
  label: string;
  disabled: boolean;
  onPress: () => void;
};

const Arrow = ({ label, ...icon }: ArrowProps) => (
  <Icon
    {...icon}
    size={24}
    color={icon.disabled ? color.disabledBackground : color.primary}
    aria-label={label}
  />
);

const styles = StyleSheet.create({
  turner: { gap: spacing[7], minHeight: 44, marginBottom: spacing[2] },
  groups: { gap: spacing[3], paddingHorizontal: screenPadding, paddingVertical: spacing[2] },
  group: { minWidth: 110, minHeight: 44 },
  unselected: { backgroundColor: palette.white },
  empty: { borderWidth: 1.1, borderStyle: 'dashed', backgroundColor: color.transparent },
});
