import { Tour } from '#/components/shared/tour/Tour';
import type { TourStep } from '#/components/shared/tour/useHoles';
import { FINISH_TUTORIAL } from '#/constants/storageKeys';
import { HOME_TUTORIAL_TYPE } from '#/constants/tutorials';
import { savedValues } from '#/platform/savedValues';
import { useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import type { PromptProps } from './types';

const circle = (zone: string) => ({ zone, shape: 'circle' }) as const;

const stepsFor = (tracksOnlyPeriods: boolean, isEmployee: boolean): TourStep[] => [
  {
    text: tracksOnlyPeriods
      ? 'Monitor your Menstrual Cycle'
      : 'Monitor your daily protection status',
    cutouts: [circle('circle')],
    hasHint: true,
  },
  {
    text: tracksOnlyPeriods
      ? 'Log your periods and track your menstrual cycle'
      : 'Log your contraception use and track your protection status',
    cutouts: [circle('log')],
    hasHint: true,
  },
  {
    text: 'Log your symptoms and benefits to obtain personalized tips & insights',
    cutouts: [circle('Symptoms'), circle('Benefits'), circle('Tips')],
    tab: 'Insights',
    hasHint: true,
  },
  {
    text: tracksOnlyPeriods
      ? 'Explore insights about periods and your period cycle'
      : 'Access action plans to guide you through  a variety of scenarios',
    cutouts: [{ zone: 'action plans', shape: 'box', padding: 10 }],
  },
  {
    text: isEmployee
      ? 'Speak to a care assistant'
      : 'Speak to a care assistant and access a range of women’s health services, including doctor consultations & medication delivery',
    cutouts: [{ zone: 'chat', shape: 'box', padding: 6 }],
    tab: isEmployee ? undefined : 'Telehealth',
  },
];

const saveFinished = () =>
  attempt('saving the end of the tour', () => savedValues.set(FINISH_TUTORIAL, false));

export function HomeTour(props: PromptProps) {
  const { userAnswer } = useAppSelector(getCurrentUser);
  const isEmployee = useAppSelector(getIsEmployee);
  const tracksOnlyPeriods = userAnswer?.data?.contraceptiveMethodKey === 'PERIOD_TRACKER';

  return (
    <Tour
      {...props}
      label="Tour of Today"
      type={HOME_TUTORIAL_TYPE}
      steps={stepsFor(tracksOnlyPeriods, isEmployee)}
      topZone="today top"
      onFinished={saveFinished}
    />
  );
}
