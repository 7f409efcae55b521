/**
 * General texts for the phases of the cycle, following the public guidance of the UK National Health Service
 * (NHS). The texts of a phase take turns from day to day.
 */

import { BLEEDING_SETTLES_IN } from '#/constants/healthFacts';

const CYCLE = {
  period: [
    'A heat pad, a warm bath or a gentle walk can help with cramps.',
    'Change a pad or tampon every 4 to 8 hours. If you soak one every hour or two, see a doctor.',
    'It is common to be tired now. Beans, greens, eggs and meat give you back the iron that you lose.',
  ],
  beforeOvulation: [
    'The next egg is ripening. Many people have more energy in these days.',
    'Breasts are least tender in the days after a period, so this is a good time to check them for changes.',
    'There is often little discharge after a period. It becomes clear and stretchy as ovulation comes closer.',
  ],
  fertile: [
    'Clear, slippery discharge is a sign that ovulation is near.',
    'A light ache on one side of your belly can come with ovulation. It usually passes within two days.',
    'Sperm lives for up to 5 days, so sex before ovulation counts too.',
  ],
  afterOvulation: [
    'Progesterone is higher now, which can make you sleepier and hungrier.',
    'Breasts can feel heavy or sore before a period. A well-fitting bra helps.',
    'Bloating is common in these days. Less salt and a daily walk can help.',
    'A low or irritable mood usually lifts once bleeding starts. If it comes back every month, show a doctor your logs.',
  ],
  periodNear: [
    'Have pads, tampons or a cup with you from now on.',
    'Cramps can begin shortly before the bleeding does. Warmth and gentle movement help.',
  ],
  /** Neither the next period nor ovulation can be foretold. */
  uncertain: [
    'You can become pregnant at almost any time in your cycle, so use protection each time if you do not want to.',
    'Stress, illness, travel and changes in weight can all move a period.',
    'Clear, slippery discharge is a sign that ovulation is near.',
    'Cramps, sore breasts and a low mood often come shortly before a period.',
    'Trying for a baby? An ovulation test finds your fertile days better than a calendar.',
    'Keep a pad, a tampon or a cup in your bag, so that your period can come when it likes.',
    'Regular sleep and regular meals help some cycles to settle.',
  ],
};

const WHEN_TO_SEE_DOCTOR = `See a doctor if you bleed heavily, or if it comes with strong pain. Light bleeding for more than 7 days is common in the first ${BLEEDING_SETTLES_IN} with new hormones: see one if it goes on after that.`;

const HORMONES = {
  bleeding: [
    'Bleeding is often lighter and shorter with hormones than without.',
    WHEN_TO_SEE_DOCTOR,
  ],
  longBleeding: [WHEN_TO_SEE_DOCTOR],
  between: [
    'With hormones bleeding can be lighter, come at other times or stay away, and that is fine if you used them as planned.',
    'Spotting is common in the first months with new hormones. See a doctor if it goes on or follows sex.',
    'Headaches, sore breasts and mood changes often pass within three months. If not, a doctor can suggest something else.',
    'If you used your method as planned, bleeding that comes later or is lighter is no sign that it has failed.',
    'If bleeding bothers you, a doctor can help: another brand or method often changes it.',
    'Hormones do not protect you from infections. Condoms do, and they go with any method.',
  ],
};

export type Phase = keyof typeof CYCLE;

const turn = (texts: readonly string[], cycleDay: number) => texts[cycleDay % texts.length] ?? '';

export const phaseText = (phase: Phase, cycleDay: number) => turn(CYCLE[phase], cycleDay);

export const hormonesText = (time: keyof typeof HORMONES, cycleDay: number) =>
  turn(HORMONES[time], cycleDay);
