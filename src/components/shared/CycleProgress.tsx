import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Text } from '#/components/elements/text/Text';
import { ALLOW_CHANGE_USAGE_METHOD } from '#/constants/methods';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { startUsageChange } from '#/store/tracking/setUp';
import { ProgressCard } from './ProgressCard';

type CycleProgressProps = {
  isAboutPeriods: boolean;
  /** Both are 0 when there is no start date to count from, and undefined while loading. */
  day?: number;
  /** Another server may send 0 for a method without an end. */
  total?: number;
};

/** The current day of the pack or cycle: "Day 12 on the pill". */
export function CycleProgress({ isAboutPeriods, day, total }: CycleProgressProps) {
  const dispatch = useAppDispatch();
  const { userAnswer } = useAppSelector(getCurrentUser);
  const { label: method = '', value: methodKey } = userAnswer?.contraceptiveMethod ?? {};
  const canCorrect = !isAboutPeriods && methodKey && ALLOW_CHANGE_USAGE_METHOD.includes(methodKey);
  // Lower-case "The Pill" within a sentence, but not "IUD".
  const name = method.replace(/\b[A-Z][a-z]+/g, (word) => word.toLowerCase());

  if (!day) {
    const hint = `Log your ${isAboutPeriods ? 'period' : 'method'} to see how far you are`;
    return <ProgressCard progress={0} text={total === 0 ? hint : '\u00a0'} />;
  }
  const phrase = isAboutPeriods ? 'of your current cycle' : `on ${name}`;
  return (
    <ProgressCard progress={total ? (day / total) * 100 : 0} text={`Day ${day} ${phrase}`}>
      <Text>
        Day <Text weight="bold">{day}</Text> {phrase}
      </Text>
      {canCorrect && <ButtonLink title="Wrong day?" onPress={() => dispatch(startUsageChange())} />}
    </ProgressCard>
  );
}
