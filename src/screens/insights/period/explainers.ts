import { FERTILE_DAYS, STEADY_WITHIN_DAYS } from '#/constants/healthFacts';
import type { IconName } from '#/constants/IconName';
import { WHEN_TO_TEST } from '#/constants/pregnancyTest';

/** The pages' backgrounds, by the tone of their landscape. */
export const GRADIENTS = {
  jade: ['#EEF5F4', '#DCE8E4'],
  rose: ['#F6E3DC', '#F6E3DC1A', '#F6E3DC'],
  sand: ['#F8F6F0', '#F1E8D8'],
} as const;

/** A paragraph, a heading with an optional icon beside it, or a centred picture. */
export type Block =
  string | { heading: string; icon?: IconName; isCentred?: boolean } | { picture: IconName };

export type Explainer = {
  title: string;
  subtitle?: string;
  picture: IconName;
  tone: keyof typeof GRADIENTS;
  /** The pages after the cover. The last one ends in the buttons. */
  pages: readonly (readonly Block[])[];
  hasCareTeamButton: boolean;
};

/** General information, not medical advice. */
const PERIOD_EXPLAINERS = {
  SCREEN_TIPS_REGULAR_CYCLES: {
    title: 'Tips For More Regular Cycles',
    picture: 'tips-regular-cycles',
    tone: 'jade',
    hasCareTeamButton: true,
    pages: [
      [
        `Periods count as irregular when they come less than 21 or more than 35 days apart, or when the gap keeps changing by more than ${STEADY_WITHIN_DAYS} days.`,
        'Everyday habits affect your hormones, so small changes can help.',
        { heading: '1. Exercise regularly' },
        'Moving on most days helps with weight, sleep and mood, and can ease cramps.',
        'Keep it moderate. Very hard training without enough food can delay or stop periods.',
      ],
      [
        { heading: '2. Reduce stress' },
        'Lasting stress can delay ovulation, and your period with it.',
        'Regular sleep, time outdoors, slow breathing and talking to someone you trust all help.',
        { heading: '3. Take vitamins' },
        'Low vitamin D has been linked to irregular cycles, and heavy periods can leave you short of iron. A blood test shows whether you need more.',
      ],
      [
        "Regular, varied meals cover most needs. Ask a pharmacist before you start a supplement: St John's wort, for example, weakens hormonal birth control.",
        { picture: 'tips-regular-cycles' },
        { heading: '4. Hormonal birth control' },
        'The combined pill, the patch and the ring make bleeding predictable, and often lighter.',
        'They do not suit everyone, and they do not treat the cause. A doctor can help you choose.',
      ],
      [
        { heading: '5. Get checked for underlying conditions ' },
        'Polycystic ovary syndrome (PCOS) and thyroid problems are common causes, and both can be treated.',
        'See a doctor if your cycle suddenly changes, you miss three periods, or you are trying to get pregnant.',
      ],
    ],
  },
  SCREEN_HEAVY_PERIOD: {
    title: 'Should I be concerned about heavy periods?',
    picture: 'heavy-breading',
    tone: 'rose',
    hasCareTeamButton: true,
    pages: [
      [
        'Flow differs from person to person, and from one month to the next.',
        'It is worth a check when it gets in the way of your life, or is much heavier than it used to be.',
        { picture: 'spotting' },
        { heading: 'What’s normal and what isn’t', isCentred: true },
        'Most people lose 30 to 40 ml of blood in a period, about two to three tablespoons. More than 80 ml counts as heavy.',
      ],
      [
        'You do not need to measure. Signs of heavy bleeding are changing a pad or tampon every one to two hours, bleeding for more than seven days, clots larger than 2.5 cm, and feeling tired or short of breath.',
        { heading: 'What causes heavy bleeding?' },
        'Often no cause is found. Possible ones are fibroids, polyps, adenomyosis, a thyroid or clotting problem, a copper IUD and blood thinners.',
      ],
      [
        { heading: 'Should I see a doctor?' },
        'Heavy periods are common and treatable, so do ask. Get urgent care if you soak a pad every hour for two hours or feel faint.',
        'A doctor will ask about your cycle and may suggest a blood test for anaemia or a scan.',
      ],
    ],
  },
  SCREEN_WHY_PERIOD_COME_LATE: {
    title: 'Why Do Periods\nCome Late?',
    picture: 'acp-period-why-period-come-late',
    tone: 'rose',
    hasCareTeamButton: true,
    pages: [
      [
        'A few days either way is normal. Besides pregnancy, there are four common reasons for a late period.',
        { heading: '1. Stress' },
        'Stress, illness and travel can delay ovulation. Your period then comes later too, and usually settles when life does.',
        { heading: '2. Weight loss/gain' },
        'A large or fast change in weight, eating too little or very hard training can disturb the hormones that run your cycle.',
      ],
      [
        { heading: '3. Underlying health conditions' },
        'Polycystic ovary syndrome (PCOS), thyroid problems and poorly controlled diabetes can all delay periods. So can the years before menopause.',
        { heading: '4. Contraception' },
        'The mini-pill, injection, implant and hormonal IUD can make periods irregular or stop them. An emergency pill can shift the next one by about a week.',
      ],
      [
        { heading: 'When to take a pregnancy test or speak to a doctor?' },
        WHEN_TO_TEST,
        'Speak to a doctor if you miss three periods in a row or your cycle keeps changing.',
      ],
    ],
  },
  SCREEN_MENSTRUAL_CYCLE_PHASE: {
    title: 'The different phases of your menstrual cycle',
    subtitle: '(and what do they mean)',
    picture: 'regular-cycles',
    tone: 'jade',
    hasCareTeamButton: false,
    pages: [
      [
        { heading: '1. Menstruation', icon: 'menstrual-cycle' },
        'Your cycle starts on the first day of bleeding. Hormone levels are low and the lining of the womb is shed, usually over two to seven days.',
        { heading: '2. Follicular Phase', icon: 'menstrual-cycle' },
        'From that same day until ovulation, an egg matures in an ovary. Oestrogen rises and builds a new lining. This phase varies most in length.',
      ],
      [
        { heading: '3. Ovulation', icon: 'menstrual-cycle' },
        'An ovary releases the egg, about 10 to 16 days before your next period. Discharge often turns clear and stretchy around this time.',
        { heading: '4. Luteal Phase', icon: 'menstrual-cycle' },
        'Progesterone prepares the lining for a pregnancy. Without one, hormone levels fall and your period starts. Premenstrual symptoms belong to this phase.',
      ],
      [
        { heading: 'Why are the phases important?' },
        `You can become pregnant ${FERTILE_DAYS}.`,
        'Log your periods, and once your cycles prove steady, Nolu estimates your fertile window. An estimate is not contraception.',
        'A doctor can answer questions about your cycle or your fertility.',
      ],
    ],
  },
  SCREEN_BIRTH_CONTROL_SKIPPING_PERIOD: {
    title: 'Skipping Your Period with Birth Control',
    picture: 'heavy-breading',
    tone: 'sand',
    hasCareTeamButton: true,
    pages: [
      [
        'If the combined pill suits you, skipping the monthly bleed is safe. It can mean fewer cramps and headaches, and less blood loss.',
        'Here is how it works.',
        { picture: 'spotting' },
        { heading: 'The period on the pill' },
        'The bleed in your placebo or pill-free week is a withdrawal bleed, caused by the drop in hormones. Your body does not need it.',
      ],
      [
        { heading: 'How to skip a withdrawal bleeding?' },
        'After the last active pill, start the next pack the next day, with no break or placebo pills. If your active pills differ in dose, ask a pharmacist first.',
        { heading: 'Side effects may occur but are temporary' },
        'Spotting is common in the first months and usually settles. Speak to our care team if it is heavy or keeps going.',
      ],
      [
        { heading: 'Should I see a doctor?' },
        'A doctor can tell you whether your pill suits this and how often to take a break.',
        'See one for heavy bleeding or new migraines. Get urgent care for chest pain, breathlessness or a painful, swollen leg.',
      ],
    ],
  },
} as const satisfies Record<string, Explainer>;

/** The period explainers by route. A server may send either name of the one about regular cycles. */
export const EXPLAINERS = {
  ...PERIOD_EXPLAINERS,
  SCREEN_REGULAR_CYCLES: PERIOD_EXPLAINERS.SCREEN_TIPS_REGULAR_CYCLES,
};
