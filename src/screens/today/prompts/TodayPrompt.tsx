import type { ComponentType } from 'react';
import type { PromptName } from '../duePrompt';
import { OnboardingBCQuestionnaires } from './checkIn/OnboardingBCQuestionnaires';
import { HomeTour } from './HomeTour';
import { NotificationNoMethodModal } from './NotificationNoMethodModal';
import { ReferralGreetingModal } from './ReferralGreetingModal';
import { SelectCountryModal } from './SelectCountryModal';
import { TopicFilterModal } from './TopicFilterModal';
import type { PromptProps } from './types';

const PROMPTS: Record<PromptName, ComponentType<PromptProps>> = {
  greeting: ReferralGreetingModal,
  checkIn: OnboardingBCQuestionnaires,
  topicFilter: TopicFilterModal,
  country: SelectCountryModal,
  noMethod: NotificationNoMethodModal,
  tour: HomeTour,
};

/** The entry of the chunk that Today loads when a prompt is due. */
export function TodayPrompt({ name, ...props }: PromptProps & { name: PromptName }) {
  const Prompt = PROMPTS[name];
  return <Prompt {...props} />;
}
