import { isPill } from '#/constants/methods';
import { INSIGHT_ANSWERS } from '#/constants/questionnaireAnswers';
import type { InsightGroup } from '#/records/insights';
import type { LoggableItem } from '#/records/methodItems';
import { SYMPTOM_INSIGHTS, TIPS, TOPIC_INSIGHTS } from './insightTexts';

/** The new one comes first. */
const TIPS_PER_DAY = 3;

const LOG_MORE: InsightGroup['insights'][number] = {
  id: null,
  icon: 'log-more-symptom',
  name: 'Log more symptoms',
  content: 'Tell us how you feel, and we will explain what may be behind it and what can help.',
};

const explain = (
  id: string | number,
  name: string,
  title: string,
  { icon, why, help }: (typeof TOPIC_INSIGHTS)['CONTRACEPTION'],
): InsightGroup => ({
  id,
  name,
  insights: [
    { id: `${id}-why`, icon, name: title, content: why },
    { id: `${id}-help`, icon, name: 'What you can do', content: help },
  ],
});

/**
 * A group for each symptom in the given order, then the tips of that day with the card that asks for more,
 * and a group for each chosen topic.
 */
export function insightsFor(
  symptoms: readonly LoggableItem[],
  topics: readonly string[],
  day: number,
  method?: string,
): InsightGroup[] {
  const hers = TIPS.filter(({ isForPills }) => !isForPills || isPill(method));
  const first = day % hers.length;
  const tips = [...hers, ...hers]
    .slice(first, first + TIPS_PER_DAY)
    .map(({ icon, name, content }) => ({ id: icon, icon, name, content }))
    .reverse();
  return [
    ...symptoms.flatMap(({ id, name, icon }) => {
      const insight = SYMPTOM_INSIGHTS[name];
      return insight ? [explain(id, name, `${name}: what it means`, { ...insight, icon })] : [];
    }),
    { id: 'tips', name: 'Daily tips', insights: [...tips, LOG_MORE] },
    ...Object.values(INSIGHT_ANSWERS)
      .filter(({ value }) => topics.includes(value))
      .map(({ value, label }) =>
        explain(value, label, `${label}: good to know`, TOPIC_INSIGHTS[value]),
      ),
  ];
}
