import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import type { InsightGroup, InsightSlide } from '#/store/entities/insights/types';
import { Pager, type PagerHandle } from '../Pager';
import { InsightCard } from './InsightCard';

type InsightDeckProps = { groups: readonly InsightGroup[]; slides: readonly InsightSlide[] };

/** The group buttons and the cards, kept in step. */
export function InsightDeck({ groups, slides }: InsightDeckProps) {
  const pager = useRef<PagerHandle>(null);
  const [position, setPosition] = useState({ card: 0, group: 0 });

  // Each new response starts at its first card.
  useEffect(() => {
    if (slides.length > 0) pager.current?.goTo(0);
  }, [slides]);

  function selectGroup(group: number) {
    setPosition({ ...position, group });
    const firstCard = slides.findIndex(({ parentIndex }) => parentIndex === group);
    if (firstCard >= 0) pager.current?.goTo(firstCard);
  }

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
        ref={pager}
        label="Insights"
        inset={35}
        index={position.card}
        onIndexChange={(card) => setPosition({ card, group: slides[card]?.parentIndex ?? 0 })}
        pages={slides.map((slide) => (
          <InsightCard key={`${slide.parentIndex} ${slide.id}`} insight={slide} />
        ))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  groups: { gap: spacing[3], paddingHorizontal: screenPadding, paddingVertical: spacing[2] },
  group: { minWidth: 110, minHeight: 44 },
  unselected: { backgroundColor: palette.white },
  empty: { borderWidth: 1.1, borderStyle: 'dashed', backgroundColor: color.transparent },
});
