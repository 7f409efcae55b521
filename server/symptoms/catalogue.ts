/** What she can feel and log, for worse and for better: by the group of the log sheet that shows it. */
type Feeling = { id: number; name: string; icon: string; type: string };

/** Logs know them by their ids: a new one goes to the end of its group. */
const group = (type: string, firstId: number, feelings: [name: string, icon: string][]) =>
  feelings.map(([name, icon], index): Feeling => ({ id: firstId + index, name, icon, type }));

export const SYMPTOMS: readonly Feeling[] = [
  ...group('SYMPTOMS', 1, [
    ['Cramps', 'cramps'],
    ['Headache', 'headache'],
    ['Bloating', 'bloating'],
    ['Tender breasts', 'tender-breasts'],
    ['Acne', 'acne'],
    ['Backache', 'backache'],
    ['Nausea', 'nausea'],
    ['Fatigue', 'fatigue'],
    ['Dizziness', 'dizziness'],
    ['Spotting', 'spotting'],
    ['Heavy bleeding', 'heavy-bleeding'],
    ['Constipation', 'constipation'],
    ['Diarrhea', 'diarrhea'],
    ['Hungry', 'hungry'],
  ]),
  ...group('DISCHARGE', 101, [
    ['Egg white', 'egg-white'],
    ['Watery', 'watery'],
    ['Sticky', 'sticky'],
    ['Clumpy', 'clumpy'],
    ['Creamy, foul odor', 'creamy-foul-odor'],
    ['Unusual', 'unusual'],
  ]),
  ...group('MOOD', 201, [
    ['Low mood', 'low-mood'],
    ['Mood swings', 'mood-swing'],
    ['Sleepy', 'sleepy'],
    ['Low libido', 'low-libido'],
  ]),
];

export const BENEFITS: readonly Feeling[] = [
  ...group('PERIOD', 1, [
    ['Lighter period', 'lighter-period'],
    ['Shorter period', 'shorter-period'],
    ['Regular cycle', 'regular-cycle'],
    ['Fewer cramps', 'fewer-cramps'],
    ['No cramps', 'no-cramps'],
  ]),
  ...group('MOOD', 101, [
    ['Better mood', 'better-mood'],
    ['No mood swings', 'no-mood-swing'],
    ['No PMS', 'no-pms'],
  ]),
  ...group('OTHERS', 201, [
    ['Clear skin', 'clear-skin'],
    ['Energetic', 'energetic'],
  ]),
];
