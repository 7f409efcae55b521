import type { IconName } from '#/constants/IconName';
import type { LoggableItem } from '#/records/methodItems';

/** Logs store these ids, so add a new item at the end of its group. */
const group = (type: string, firstId: number, items: [name: string, icon: IconName][]) =>
  items.map(([name, icon], index): LoggableItem => ({ id: firstId + index, name, icon, type }));

export const SYMPTOMS: readonly LoggableItem[] = [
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

export const BENEFITS: readonly LoggableItem[] = [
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
