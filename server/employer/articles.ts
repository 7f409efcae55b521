// General health information for employees. Stored likes and saves name these ids: never reuse one.
import { FERTILE_DAYS, WHEN_TO_ASK_ABOUT_FERTILITY } from '#/constants/healthFacts';
import { DR_KOH, DR_RAHMAN, staffMember } from '../doctorChat/staff';
import type { Staff } from '../doctorChat/tables';
import type { PictureRow } from '../media/picturePath';

/**
 * An article does not name its section, reviewer or topics: it gets them from the section whose
 * list holds it, so moving it to another list changes all three. Its parts are kept as an object,
 * and JavaScript walks through text keys in the order in which they were written, so the headings
 * keep the order of the source. A heading made only of digits, such as '1', would jump to the
 * front, and a heading can occur only once in an article.
 */
export type Article = {
  /**
   * Unique across all sections, not just within one. The numbers follow a pattern that no code
   * here checks: the section's id times 100, plus a running number. So 203 is the third article of
   * section 2, and a fifth article in section 3 would be 305. After an article is removed, its
   * number stays empty and the next one still takes a higher number, or an old like would turn up
   * on a different article.
   */
  id: number;
  /**
   * The title that a reader sees. It can be reworded freely, because likes and saves hold on to
   * the id. The same goes for moving an article up or down in its list.
   */
  name: string;
  /**
   * A pair of a picture's name and a tone, such as ['ph:briefcase', 'rose']. The tones used below
   * are rose, warm, sand and jade. This is a description and not an address: careRoutes.ts shows
   * how such a pair becomes one for the care categories, by way of picturePath and the origin of
   * the request.
   */
  picture: PictureRow;
  /**
   * One or two sentences that stand before the first heading. Most are fixed text, but article 201
   * inserts FERTILE_DAYS, and one of its parts inserts WHEN_TO_ASK_ABOUT_FERTILITY, so that a
   * shared fact has one wording. The words around them are typed by hand: "about seven days" must
   * still agree if FERTILE_DAYS changes. The other constant has to read well after "See a doctor"
   * here and after "Ask for tests" in careTree.ts, with a full stop following it in both places.
   */
  intro: string;
  /** Headings, each with its paragraph. */
  parts: Record<string, string>;
};

/**
 * The level at which articles are tied to a reviewer and to onboarding topics. A topic leads to a
 * whole section and not to single articles: SLEEP belongs to section 3, whose four articles also
 * cover burnout, breathing and counselling. No topic key occurs in two sections below, so each key
 * points to exactly one. Keep it so when adding a topic, or the section found for it would depend
 * on which one is looked at first.
 */
export type Section = {
  /**
   * Runs from 1 to 5, while article ids start at 101, so the two kinds do not overlap at present.
   * It is also the first digit of the ids of the section's articles, which is why changing it
   * would break their pattern.
   */
  id: number;
  /**
   * Broader than the topics below it: 'Mind & Sleep' brings together stress, sleep and mental
   * health. The topics carry labels of their own, so renaming a section leaves them as they are.
   */
  name: string;
  /**
   * A short phrase without a full stop, unlike the intro of an article, which is made of whole
   * sentences.
   */
  description: string;
  /**
   * One member of staff answers for all articles of the section, as an article has no field for a
   * reviewer of its own. Sections 1 and 2 share one constant, and sections 4 and 5 another, so a
   * change to that constant shows in both. Section 3 has a counsellor, made on the spot with
   * staffMember. An article that needs another reviewer has to go into another section.
   */
  reviewer: Staff;
  /** The onboarding topics that it serves, by key. */
  topics: Record<string, string>;
  /** Newest first. */
  articles: Article[];
};

/**
 * Five sections with four articles each, built once when the module loads. Whoever imports the
 * list gets these same objects, so sort or change a copy: reordering the array in place would show
 * in later requests too. Figures in the texts, such as 400 micrograms or 150 minutes, are plain
 * wording that no code reads, so they have to be kept right by hand. Apostrophes inside the texts
 * are the curly kind, because a straight one would end a string in single quotes.
 */
export const SECTIONS: Section[] = [
  {
    id: 1,
    name: 'Periods & Hormones',
    description: 'Your cycle, also on working days',
    reviewer: DR_KOH,
    topics: {
      MENSTRUATION: 'Menstruation',
      PMS: 'PMS',
      PCOS: 'PCOS',
      ENDOMETRIOSIS: 'Endometriosis',
    },
    articles: [
      {
        id: 101,
        name: 'Period pain at work',
        picture: ['ph:briefcase', 'rose'],
        intro:
          'Cramps come from the womb tightening to shed its lining. They are usually strongest on the first day or two.',
        parts: {
          'What helps':
            'A stick-on heat patch is easy to wear under work clothes. A short walk helps too. Painkillers work best when taken as the pain begins; ask a pharmacist which one suits you.',
          'When to see a doctor':
            'Pain that makes you miss work, gets worse over the months or comes between periods is worth a visit. You don’t have to put up with it.',
        },
      },
      {
        id: 102,
        name: 'Making sense of PMS',
        picture: ['ph:cloud-sun', 'warm'],
        intro:
          'In the week or two before a period, many women feel irritable, bloated or tired. This eases once bleeding starts.',
        parts: {
          'Find your pattern':
            'Note how you feel each day for two cycles. Regular sleep, meals and exercise often soften the hardest days.',
          'When it is more than PMS':
            'Severe low mood or anger every month may be PMDD, which can be treated. If you ever think of harming yourself, get help at once.',
        },
      },
      {
        id: 103,
        name: 'PCOS in brief',
        picture: ['ph:flower', 'sand'],
        intro:
          'Polycystic ovary syndrome affects about one woman in ten. Its signs include irregular periods, acne and extra hair on the face or body.',
        parts: {
          'How it is found':
            'A doctor asks about your cycles and may order blood tests and an ultrasound scan, partly to rule out other causes.',
          'Living with it':
            'Treatment follows what bothers you most. Being active lowers the risk of diabetes, and most women with PCOS can become pregnant, some with help.',
        },
      },
      {
        id: 104,
        name: 'Could it be endometriosis?',
        picture: ['ph:drop', 'rose'],
        intro:
          'In endometriosis, tissue like the lining of the womb grows elsewhere in the body and causes inflammation.',
        parts: {
          'Common signs':
            'Very painful periods, pain during sex or on the toilet, tiredness and trouble conceiving. A normal scan does not rule it out.',
          'Prepare for your visit':
            'Keep a diary of when it hurts and what the pain stops you from doing. Medicines, hormones and surgery can all bring relief.',
        },
      },
    ],
  },
  {
    id: 2,
    name: 'Fertility & Parenthood',
    description: 'From planning to your return to work',
    reviewer: DR_KOH,
    topics: { FERTILITY: 'Fertility', PREGNANCY: 'Pregnancy', POSTPARTUM: 'Postpartum' },
    articles: [
      {
        id: 201,
        name: 'Your fertile window',
        picture: ['ph:calendar-heart', 'jade'],
        intro: `You can conceive on about seven days of each cycle: ${FERTILE_DAYS}.`,
        parts: {
          'Finding it':
            'Ovulation comes about two weeks before the next period, but it can shift. Clear, stretchy discharge is one sign. A calendar alone is not reliable contraception.',
          'If you are trying': `Sex every two or three days covers the window. See a doctor ${WHEN_TO_ASK_ABOUT_FERTILITY}.`,
        },
      },
      {
        id: 202,
        name: 'Before you try for a baby',
        picture: ['ph:plant', 'sand'],
        intro:
          'A baby’s organs start to form before many women know that they are pregnant, so a little preparation counts.',
        parts: {
          'Start folic acid':
            'The usual advice is 400 micrograms a day, from before you conceive until week 12. Some women need more, so ask your doctor.',
          'Book a check-up':
            'Go through your medicines and vaccines, and don’t stop a prescribed medicine by yourself. It is also the time to give up smoking and alcohol.',
        },
      },
      {
        id: 203,
        name: 'Working while pregnant',
        picture: ['ph:baby-carriage', 'warm'],
        intro:
          'Most women can work safely through pregnancy. Tiredness and nausea tend to peak in the first three months.',
        parts: {
          'Small changes':
            'Keep water and plain snacks nearby, and change position often. If your job involves chemicals, radiation or heavy lifting, ask early for a review of your duties.',
          'Don’t wait with these':
            'Bleeding, severe pain, a bad headache with changes in your sight, or a baby who moves less all need care at once.',
        },
      },
      {
        id: 204,
        name: 'Back at work after a baby',
        picture: ['ph:baby', 'rose'],
        intro:
          'Relief, guilt and exhaustion can all arrive on the same morning. Give yourself some weeks to settle in.',
        parts: {
          'Plan the first weeks':
            'Try out your childcare beforehand. If you pump, ask for a private room and a fridge, and put the breaks in your calendar.',
          'Look after yourself':
            'Postnatal depression can begin at any time in the first year. If you feel low or anxious for two weeks, tell a doctor. Treatment works.',
        },
      },
    ],
  },
  {
    id: 3,
    name: 'Mind & Sleep',
    description: 'Rest, stress and balance',
    reviewer: staffMember(11, 'Nur Iman Salleh', 'Counsellor'),
    topics: { STRESS: 'Stress', SLEEP: 'Sleep', MENTAL_HEALTH: 'Mental health' },
    articles: [
      {
        id: 301,
        name: 'Habits for better sleep',
        picture: ['ph:moon-stars', 'warm'],
        intro:
          'Most adults need seven to nine hours. A steady routine does more for your sleep than any gadget.',
        parts: {
          'Start with the morning':
            'Get up at the same time every day and get some daylight. Stop caffeine after lunch, and keep the bedroom dark and cool.',
          'If you lie awake':
            'Get up and do something quiet until you are sleepy. See a doctor if poor sleep goes on for weeks, or if you snore loudly and wake unrefreshed.',
        },
      },
      {
        id: 302,
        name: 'Early signs of burnout',
        picture: ['low-battery', 'sand'],
        intro:
          'Burnout follows long stress at work. It shows as exhaustion, distance from your job and a sense of achieving little.',
        parts: {
          'It is not a weakness':
            'Its causes are often too much work and too little say. Name one or two changes that would help, and take them to your manager.',
          'Get support':
            'A counsellor can help you set limits. If you have lost interest in life outside work too, see a doctor: it may be depression.',
        },
      },
      {
        id: 303,
        name: 'A breathing break',
        picture: ['ph:wind', 'jade'],
        intro:
          'Slow breathing can calm a racing heart before a hard meeting, and nobody needs to notice.',
        parts: {
          'Try it now':
            'Put both feet on the floor. Breathe in gently through your nose for a count of four, and out for a count of six. Go on for two minutes.',
          'Make it a habit':
            'It works best if you also practise when you are calm. If you feel dizzy, go back to your normal breathing.',
        },
      },
      {
        id: 304,
        name: 'Your first counselling visit',
        picture: ['ph:chats-circle', 'rose'],
        intro:
          'You don’t need a crisis or the right words. “I haven’t felt like myself” is enough to begin with.',
        parts: {
          'What happens':
            'The counsellor asks what brought you and what you would like to change, and explains what stays confidential. You decide how much to share.',
          'Finding a good fit':
            'Feeling at ease with the person matters. It is fine to ask for someone else after a session or two.',
        },
      },
    ],
  },
  {
    id: 4,
    name: 'Food & Movement',
    description: 'Energy for the working day',
    reviewer: DR_RAHMAN,
    topics: { NUTRITION: 'Nutrition', EXERCISE: 'Exercise', PELVIC_HEALTH: 'Pelvic health' },
    articles: [
      {
        id: 401,
        name: 'Are you getting enough iron?',
        picture: ['ph:bowl-food', 'sand'],
        intro:
          'Every period takes some iron with it. Too little can leave you tired, pale and short of breath.',
        parts: {
          'Where to find it':
            'Meat, fish, tofu, beans and dark leafy greens. Vitamin C helps you absorb it, while tea or coffee with a meal gets in the way.',
          'Test before you supplement':
            'A simple blood test shows your stores. Too much iron is harmful, so take tablets only on advice, and mention it if your periods are heavy.',
        },
      },
      {
        id: 402,
        name: 'Moving more in a desk job',
        picture: ['ph:person-simple-walk', 'jade'],
        intro:
          'Adults do best with at least 150 minutes of moderate activity a week, and strength work on two days.',
        parts: {
          'Every bit counts':
            'Take the stairs, walk during calls or get off one stop early. A brisk ten minutes after each meal adds up quickly.',
          'Break up the sitting':
            'Stand or stretch every half hour, with your screen at eye level. Changing your posture matters more than holding a perfect one.',
        },
      },
      {
        id: 403,
        name: 'Meet your pelvic floor',
        picture: ['ph:flower-lotus', 'rose'],
        intro:
          'These muscles support your bladder, bowel and womb. Pregnancy, menopause and straining can weaken them.',
        parts: {
          'A simple exercise':
            'Squeeze as if holding in wind and urine, keep breathing, then let go fully. Build up to ten slow squeezes, three times a day.',
          'When to get help':
            'Leaks are common and treatable. See a physiotherapist if three months bring no change, or sooner if you feel pain or heaviness.',
        },
      },
      {
        id: 404,
        name: 'Building strong bones',
        picture: ['ph:barbell', 'warm'],
        intro:
          'Bone mass peaks at around 30 and falls faster after menopause. What you do at any age makes a difference.',
        parts: {
          'Feed them':
            'Calcium comes from dairy, calcium-set tofu, sardines and leafy greens. Your body needs vitamin D to use it.',
          'Load them':
            'Brisk walking, dancing and lifting weights all keep bone strong. Smoking and heavy drinking weaken it.',
        },
      },
    ],
  },
  {
    id: 5,
    name: 'Prevention & Midlife',
    description: 'Screening, and the years of change',
    reviewer: DR_RAHMAN,
    topics: { SCREENING: 'Screening', MENOPAUSE: 'Menopause', HEART_HEALTH: 'Heart health' },
    articles: [
      {
        id: 501,
        name: 'Cervical screening explained',
        picture: ['ph:test-tube', 'jade'],
        intro:
          'Screening finds HPV or changed cells years before they could become cancer. You need it even if you are vaccinated.',
        parts: {
          'The test':
            'A nurse or doctor takes a sample with a soft brush. It takes a few minutes, and you can ask to stop at any point.',
          'How often':
            'Many programmes begin at 25 and repeat every three to five years. Bleeding after sex or between periods needs a check without waiting for your next test.',
        },
      },
      {
        id: 502,
        name: 'Perimenopause explained',
        picture: ['ph:thermometer-hot', 'warm'],
        intro:
          'Hormones begin to swing some years before the last period, often in the forties. Cycles change, and hot flushes or poor sleep may follow.',
        parts: {
          'What helps':
            'Light layers and a desk fan ease the working day. Hormone therapy and other treatments can be very effective; a doctor can weigh them up with you.',
          'Good to know':
            'You can still become pregnant. Have very heavy bleeding checked, and any bleeding after a whole year without periods.',
        },
      },
      {
        id: 503,
        name: 'Know your breasts',
        picture: ['ph:hand-heart', 'rose'],
        intro:
          'Breasts change through the month. Knowing what is usual for you makes it easier to notice what is not.',
        parts: {
          'What to look for':
            'A new lump in the breast or armpit, dimpled skin, a nipple that turns in, or discharge. Most changes are not cancer, but see a doctor soon.',
          Mammograms:
            'Screening usually starts between 40 and 50. Ask earlier if a close relative has had breast or ovarian cancer.',
        },
      },
      {
        id: 504,
        name: 'A woman’s heart',
        picture: ['ph:heartbeat', 'sand'],
        intro:
          'Heart disease is a leading cause of death in women, and much of it can be prevented.',
        parts: {
          'Know your numbers':
            'Have your blood pressure, cholesterol and blood sugar checked. Tell your doctor if you had diabetes or high blood pressure in a pregnancy.',
          'Know the signs':
            'Chest pressure, sudden breathlessness, or pain in the jaw, back or arm with nausea or sweating: call an ambulance at once.',
        },
      },
    ],
  },
];
