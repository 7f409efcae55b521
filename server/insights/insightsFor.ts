import type { InsightGroup } from '#/store/entities/insights/types';
import type { LoggableItem } from '#/store/entities/methodItems/types';
import { SYMPTOM_INSIGHTS, TIPS } from './insightTexts';

/** The new one comes first. */
const TIPS_PER_DAY = 3;

const LOG_MORE = {
  id: null,
  icon: 'log-more-symptom',
  name: 'Log more symptoms',
  content: 'Tell us how you feel, and we will explain what may be behind it and what can help.',
};

function symptomGroup({ id, name }: LoggableItem): InsightGroup[] {
  const insight = SYMPTOM_INSIGHTS[name];
  if (!insight) return [];
  const { icon, why, help } = insight;
  const insights = [
    { id: `${id}-why`, icon, name: `${name}: what it means`, content: why },
    { id: `${id}-help`, icon, name: 'What you can do', content: help },
  ];
  return [{ id, name, insights }];
}

/** A group for each symptom in the given order, then the tips of that day and the card that asks for more. */
export function insightsFor(symptoms: readonly LoggableItem[], day: number): InsightGroup[] {
  const first = day % TIPS.length;
  const tips = [...TIPS, ...TIPS]
    .slice(first, first + TIPS_PER_DAY)
    .map((tip) => ({ id: tip.icon, ...tip }))
    .reverse();
  return [
    ...symptoms.flatMap(symptomGroup),
    { id: 'tips', name: 'Daily tips', insights: [...tips, LOG_MORE] },
  ];
}
