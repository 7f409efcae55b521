import { Text } from '#/components/elements/Text';
import { useAppSelector } from '#/store';
import { getShowsPeriods } from '#/store/entities/journeys/journeys';
import { getCurrentUser } from '#/store/entities/users/auth';
import { ProgressCard } from './ProgressCard';

/** Which day of her pack or cycle it is: "Day 12 on the pill". */
export function CycleProgress({ day, total }: { day: number; total: number }) {
  const showsPeriods = useAppSelector(getShowsPeriods);
  const { userAnswer } = useAppSelector(getCurrentUser);
  const method = userAnswer?.contraceptiveMethod?.label ?? '';
  // "The Pill" is written small within a sentence, an "IUD" is not.
  const name = method.replace(/\b[A-Z][a-z]+/g, (word) => word.toLowerCase());
  const phrase = showsPeriods ? 'of your current cycle' : `on ${name}`;

  return (
    <ProgressCard progress={total > 0 ? (day / total) * 100 : 0} text={`Day ${day} ${phrase}`}>
      <Text>
        Day <Text weight="bold">{day}</Text> {phrase}
      </Text>
    </ProgressCard>
  );
}
