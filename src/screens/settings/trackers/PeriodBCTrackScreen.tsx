import { useState } from 'react';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Text } from '#/components/elements/text/Text';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import { TRACK_LIST } from '#/constants/trackers';
import { useBusy } from '#/hooks/useBusy';
import { goBack } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { setIsShowTutorialNFW } from '#/store/entities/app/tutorials';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { toggleItem } from '#/utils/lists';
import { activeTracks, type Track } from './trackerChange';
import { saveTracks } from './trackerFlows';

/** Lets her choose to track periods, contraception or both. An employee may also track nothing. */
export function PeriodBCTrackScreen() {
  const dispatch = useAppDispatch();
  const { userAnswer } = useAppSelector(getCurrentUser);
  const isEmployee = useAppSelector(getIsEmployee);
  const active = activeTracks(userAnswer?.data);
  const [choice, setChoice] = useState<{ chosen: Track[]; isOff: boolean }>();
  const { chosen, isOff } = choice ?? { chosen: active, isOff: active.length === 0 };
  const { isBusy, run } = useBusy();

  // The method "None" counts as contraception, for which she can still choose one.
  const lacksMethod = userAnswer?.data?.contraceptiveMethodKey === 'NONE' && active.length === 1;
  const isChanged =
    chosen.length !== active.length || chosen.some((track) => !active.includes(track));

  function handleBack() {
    dispatch(setIsShowTutorialNFW(true));
    goBack();
  }

  return (
    <QuestionnaireLayout
      image="home-test"
      onBack={handleBack}
      footer={
        <QuestionnaireButton
          title="Save"
          loading={isBusy}
          disabled={!(isChanged || lacksMethod) || (chosen.length === 0 && !isOff)}
          onPress={() => run(() => dispatch(saveTracks(chosen)))}
        />
      }
    >
      <Text variant="heading" textAlign="center" text="I would like to track my" />
      <Text variant="small" textAlign="center" mt={2} mb={4} text="(select all that applies)" />
      {Object.values(TRACK_LIST).map(({ label, value }) => (
        <ToggleButton
          key={value}
          title={label}
          selected={chosen.includes(value)}
          onPress={() => setChoice({ chosen: toggleItem(chosen, value), isOff: false })}
        />
      ))}
      {isEmployee && (
        <ToggleButton
          title="None (switch tracker off)"
          selected={isOff}
          onPress={() => setChoice({ chosen: [], isOff: true })}
        />
      )}
    </QuestionnaireLayout>
  );
}
