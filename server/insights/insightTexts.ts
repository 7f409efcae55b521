/** General health information, following the UK National Health Service's public guidance. */

import {
  ACNE_TREATMENT_TIME,
  BLEEDING_SETTLES_IN,
  CONDOMS_AFTER_VOMITING,
  CONDOMS_IN_DIARRHOEA,
  FERTILE_DAYS,
  WHEN_TO_ASK_ABOUT_FERTILITY,
} from '#/constants/healthFacts';
import type { IconName } from '#/constants/IconName';
import { TEST_ONCE_LATE } from '#/constants/pregnancyTest';
import type { INSIGHT_ANSWERS } from '#/constants/questionnaireAnswers';

type InsightText = { why: string; help: string };

/** By the symptom's name: what it is, and what helps or when to see a doctor. */
export const SYMPTOM_INSIGHTS: Record<string, InsightText> = {
  Cramps: {
    why: 'The womb tightens to shed its lining, which can hurt in the belly, back or thighs. Cramps are usually strongest on the first two days of bleeding.',
    help: 'Try a heat pad, a warm bath or a gentle walk. Ibuprofen or paracetamol can help, if they suit you. See a doctor if the pain stops your usual day, and urgently if it is sudden and severe or you could be pregnant.',
  },
  Headache: {
    why: 'Falling oestrogen can bring on headaches just before a period or in a hormone-free week. Poor sleep, missed meals and too little water add to it.',
    help: 'Drink, eat and rest regularly. If you get flashing lights or numbness with a headache, speak to a doctor before you go on with the combined pill, patch or ring. A sudden, severe headache needs emergency care.',
  },
  Bloating: {
    why: 'Hormone changes make the body hold water and slow the gut, most often in the days before a period.',
    help: 'Smaller meals, less salt, fewer fizzy drinks and a daily walk can help. See a doctor if you are bloated on most days for three weeks.',
  },
  'Tender breasts': {
    why: 'Breasts often feel heavy or sore before a period, and in the first months of a hormonal method.',
    help: 'A well-fitting bra helps, by day and for sport. See a doctor about a lump, a change in the skin or nipple, or pain that stays in one spot.',
  },
  Acne: {
    why: 'Hormones affect how much oil your skin makes, so spots often flare before a period. Some birth control calms acne and some makes it worse.',
    help: `Wash gently twice a day and do not squeeze. A pharmacist can suggest a treatment, which takes ${ACNE_TREATMENT_TIME} to work. See a doctor if spots are painful or leave scars.`,
  },
  Backache: {
    why: 'Period cramps can spread to the lower back. Long sitting and muscle strain are other common causes.',
    help: 'Keep moving gently and use warmth. See a doctor today if you also have a fever or it burns when you pee. Numbness between the legs or loss of bladder control is an emergency.',
  },
  Nausea: {
    why: 'Feeling sick is common around a period and in the first weeks of a hormonal method. It can also be an early sign of pregnancy.',
    help: `Eat small, plain meals and sip fluids. If you vomit within 3 hours of a birth control pill, take another. ${CONDOMS_AFTER_VOMITING} Could you be pregnant? ${TEST_ONCE_LATE}`,
  },
  Fatigue: {
    why: 'Energy often dips before and during a period. Heavy bleeding can also lower your iron, which leaves you tired.',
    help: 'Keep regular sleeping hours and eat iron-rich food such as beans, greens or meat. If it lasts for weeks, ask a doctor to check your iron and thyroid.',
  },
  Dizziness: {
    why: 'Too little water or food, standing up quickly, pain and blood loss can all make you light-headed.',
    help: 'Sit or lie down, drink some water and get up slowly. Get urgent care if you faint, or also have chest pain, very heavy bleeding or severe belly pain.',
  },
  Spotting: {
    why: `A little blood between periods can come with ovulation. With a hormonal method it is common in the first ${BLEEDING_SETTLES_IN}, and after a late or missed dose.`,
    help: `Log the days, and keep using your method as planned if you have one. See a doctor if it is new for you, keeps coming back, hurts or follows sex. Could you be pregnant? ${TEST_ONCE_LATE}`,
  },
  'Heavy bleeding': {
    why: 'Bleeding counts as heavy if you change a pad or tampon every one to two hours, pass large clots or bleed for more than seven days.',
    help: 'It can be treated, so do see a doctor, who can also check your iron. Get urgent care if you soak a pad every hour for two hours or feel faint.',
  },
  Constipation: {
    why: 'Progesterone slows the gut, so constipation is common in the second half of the cycle. Iron tablets can cause it too.',
    help: 'Drink more, add fibre gradually and move every day. See a doctor if it does not improve or you notice blood.',
  },
  Diarrhea: {
    why: 'The substances that make the womb cramp also speed up the bowel, so loose stools are common as a period starts.',
    help: `Drink plenty, and see a doctor if there is blood or it lasts a week. If it is severe, birth control pills may not work: ${CONDOMS_IN_DIARRHOEA}.`,
  },
  Hungry: {
    why: 'Appetite and cravings often rise in the week before a period. That is normal.',
    help: 'Regular meals with protein and whole grains keep you full for longer. Speak to a doctor if you are also very thirsty or your weight changes quickly.',
  },
  'Egg white': {
    why: 'Clear, slippery, stretchy discharge is healthy. Without hormonal birth control it usually means that ovulation is near.',
    help: 'It needs no treatment. These can be your most fertile days, so use contraception if you do not want to get pregnant.',
  },
  Watery: {
    why: 'Thin, clear discharge is normal. There is often more of it before ovulation, after exercise or when you are aroused.',
    help: 'An unscented liner is all you need. See a doctor if it turns grey or smells fishy, or straight away if you are pregnant and it keeps leaking.',
  },
  Sticky: {
    why: 'Thick, sticky discharge is usual just after a period and after ovulation. Hormonal birth control thickens it too.',
    help: 'Without itching, soreness or a strong smell there is nothing to do. The vagina cleans itself, so wash only the outside.',
  },
  Clumpy: {
    why: 'White discharge like cottage cheese, often with itching, can be a yeast infection. It is common, especially after antibiotics.',
    help: 'It usually clears within two weeks of treatment. See a doctor if it is your first time, you are pregnant or it keeps returning. Some creams damage condoms and diaphragms.',
  },
  'Creamy, foul odor': {
    why: 'A strong or fishy smell can mean bacterial vaginosis, another infection or a forgotten tampon.',
    help: 'See a doctor: a simple test finds the cause and treatment is short. Do not douche. Go today if you also have a fever or belly pain.',
  },
  Unusual: {
    why: 'Discharge changes through the month. Green, yellow or frothy discharge, or any that comes with pain or sores, can be a sign of infection.',
    help: 'Have it checked, and use condoms until you know the cause. Most infections are easy to treat.',
  },
  'Low mood': {
    why: 'Many people feel low in the days before a period, and some notice it after starting a hormonal method. Logging it shows whether there is a pattern.',
    help: 'Daylight, movement and talking to someone can help. See a doctor if it lasts two weeks or returns every month. If you think of harming yourself, call your emergency number now.',
  },
  'Mood swings': {
    why: 'Hormone changes before a period can make you irritable, anxious or tearful. It usually eases once bleeding starts.',
    help: 'Regular sleep, meals and exercise help, and so does less alcohol. If it affects your work or relationships, show a doctor two months of logs.',
  },
  Sleepy: {
    why: 'Progesterone can make you drowsy after ovulation, and cramps or feeling warm can break up your sleep.',
    help: 'Keep a steady bedtime and a cool room, and avoid late caffeine. Do not drive when drowsy, and see a doctor if you often doze off by day.',
  },
  'Low libido': {
    why: 'Desire rises and falls with your cycle, stress, sleep and relationships. Some medicines lower it, including hormonal birth control for some people.',
    help: 'There is no right amount. If the change bothers you or sex hurts, a doctor can look for the cause and talk through other methods.',
  },
};

/** On the topics that she chose in the set-up. */
export const TOPIC_INSIGHTS: Record<
  keyof typeof INSIGHT_ANSWERS,
  InsightText & { icon: IconName }
> = {
  CONTRACEPTION: {
    icon: 'the-pill',
    why: 'Implants and IUDs protect best, because there is nothing to remember from day to day. Only condoms also protect you from infections.',
    help: 'If yours no longer fits your life, a doctor or pharmacist can talk through the others with you. After sex without protection, emergency contraception works for up to 5 days, and better the sooner you take it.',
  },
  MENSTRUATION: {
    icon: 'menstrual-cycle',
    why: 'Most periods last 2 to 7 days and come every 21 to 35 days. A few days more or less from one month to the next are normal.',
    help: 'Log the first day of each one to see your own pattern. See a doctor if your periods stop, become much heavier or keep you from your usual day.',
  },
  UTIS: {
    icon: 'uti',
    why: 'With a bladder infection it burns when you pee, and you need to go often. Women get it easily, because bacteria have only a short way to the bladder.',
    help: 'Drink plenty, and do not hold it in. A doctor or pharmacist can treat it. See a doctor today if you have a fever or pain in your back, or are pregnant.',
  },
  PCOS: {
    icon: 'pcos-consultation',
    why: 'With polycystic ovary syndrome the ovaries release eggs less often. Signs are irregular periods, acne and more hair on the face or body. About 1 in 10 women have it.',
    help: 'A doctor can find it with a blood test and a scan. Each of its signs can be treated, movement and balanced meals help, and with treatment most women can become pregnant.',
  },
  ENDOMETRIOSIS: {
    icon: 'cramps',
    why: 'Tissue like the lining of the womb grows in other places. It can cause strong period pain, pain during or after sex, and deep tiredness.',
    help: 'You need not put up with pain that stops your usual day. Log it and show a doctor, who can offer pain relief, hormones or an operation.',
  },
  STIS: {
    icon: 'std-teleconsultation',
    why: 'Many infections give no signs for a long time, so a test is the only way to know. Most can be cured, and the others can be treated.',
    help: 'Use condoms, and take a test when you have a new partner or had sex without one.',
  },
  VAGINAL_HEALTH: {
    icon: 'period-fertile',
    why: 'The vagina cleans itself and keeps its own balance. Soap, scented products and douching disturb it.',
    help: 'Wash only the outside, and gently. See a doctor about itching, soreness, a strong smell or bleeding after sex.',
  },
  PMS: {
    icon: 'mood-swing',
    why: 'In the two weeks before a period many people have mood swings, bloating, tender breasts or less energy. It passes soon after the bleeding starts.',
    help: 'Regular sleep, meals and exercise help. If it upsets your days, log your symptoms over two or three cycles and show a doctor, who can treat it.',
  },
  DISCHARGE: {
    icon: 'watery',
    why: 'Clear or white discharge is healthy. It is slippery around ovulation and thicker at other times.',
    help: 'See a doctor if it smells strongly, turns green, grey or lumpy, or comes with itching or pain.',
  },
  OVULATION: {
    icon: 'egg-white',
    why: `About two weeks before a period an egg is released. You can become pregnant ${FERTILE_DAYS}. Most hormonal methods prevent ovulation.`,
    help: 'Clear, stretchy discharge is a sign that it is near. Predicted days are estimates: never rely on them alone to prevent a pregnancy.',
  },
  MENOPAUSE: {
    icon: 'menopause-consult',
    why: 'Periods become irregular and then stop, usually between 45 and 55. Hot flushes, poor sleep and low mood are common in these years.',
    help: 'A cool bedroom, exercise and less alcohol can help, and a doctor can tell you about hormone treatment. Ask before you stop using contraception.',
  },
  BONE_HEALTH: {
    icon: 'bone-density-scan',
    why: 'Bones lose strength with age, and faster in the years after the menopause.',
    help: 'Walk, climb or lift on most days, eat food that is rich in calcium, and do not smoke. Ask a doctor about a scan if a bone has broken easily.',
  },
  FERTILITY: {
    icon: 'fertility-test',
    why: 'More than 8 in 10 couples conceive within a year if they have regular sex without contraception.',
    help: `Take folic acid from before you try. See a doctor ${WHEN_TO_ASK_ABOUT_FERTILITY}, and sooner if your periods are irregular.`,
  },
};

/** Everyday tips, enough for a new one on each day of a month. */
export const TIPS: { icon: IconName; name: string; content: string; isForPills?: true }[] = [
  {
    icon: 'water',
    name: 'Keep water close',
    content:
      'Six to eight glasses a day suit most people, and more in the heat. Pale yellow urine is a good sign that you drink enough.',
  },
  {
    icon: 'condoms',
    name: 'Condoms do two jobs',
    content:
      'Pills, patches, rings, implants and IUDs do not protect against sexually transmitted infections. Condoms do, and they go with any of these.',
  },
  {
    icon: 'sleep',
    name: 'Sleep on a schedule',
    content:
      'Most adults need seven to nine hours. Getting up at the same time each day, weekends too, makes it easier to fall asleep.',
  },
  {
    icon: 'medication',
    name: 'Mention your birth control',
    content:
      "A few medicines, and St John's wort, weaken hormonal birth control. Name your method whenever a doctor or pharmacist suggests something new.",
  },
  {
    icon: 'breast-screening',
    name: 'Know what is normal for you',
    content:
      'Look at and feel your breasts about once a month. Most changes are harmless, but have a new lump or a change in the skin or nipple checked.',
  },
  {
    icon: 'energetic',
    name: 'A little movement counts',
    content:
      'Half an hour of brisk walking on five days a week is good for your heart, mood and sleep, and can ease period pain.',
  },
  {
    icon: 'hpv-test',
    name: 'Keep up with screening',
    content:
      'Cervical screening finds cell changes before they can become cancer. Ask your doctor when yours is due, even if you had the HPV vaccine.',
  },
  {
    icon: 'hungry',
    name: 'Iron from your plate',
    content:
      'Periods use up iron. Beans, lentils, greens, eggs and meat bring it back, and fruit with vitamin C helps your body take it in.',
  },
  {
    icon: 'the-pill',
    name: 'Tie it to a habit',
    content:
      'Keep what you take every day next to your toothbrush, and mark other days in your calendar. What goes with a habit is harder to forget.',
  },
  {
    icon: 'took-plan-b',
    name: 'Emergency contraception can wait least',
    content:
      'It works up to five days after sex, and better the sooner you take it. A doctor or pharmacist can help you choose.',
  },
  {
    icon: 'cramps',
    name: 'Warmth against cramps',
    content:
      'A heat pad or a warm bath eases cramps for many people. See a doctor if the pain keeps you from your usual day.',
  },
  {
    icon: 'headache',
    name: 'Headaches with flashing lights',
    content:
      'If you see lights or zigzag lines before a headache, tell a doctor before you use a combined pill, a patch or a ring.',
  },
  {
    icon: 'leg-pain',
    name: 'Know the signs of a blood clot',
    content:
      'Clots are rare, also with the combined pill, patch and ring. Get help at once for a swollen, painful leg, chest pain or sudden breathlessness.',
  },
  {
    icon: 'itching',
    name: 'Wash only the outside',
    content:
      'The vagina cleans itself. Water and a mild soap on the outside are enough, and douches do more harm than good.',
  },
  {
    icon: 'uti',
    name: 'When it burns to pee',
    content:
      'That is often a bladder infection, which is easy to treat. With a fever or pain in your back, see a doctor the same day.',
  },
  {
    icon: 'injection',
    name: 'A vaccine against cancer',
    content:
      'The HPV vaccine protects you from the viruses behind most cervical cancers. Ask a doctor whether you can still have it.',
  },
  {
    icon: 'we-call',
    name: 'Take your logs to the doctor',
    content:
      'Two or three months of periods and symptoms tell a doctor more than memory does. You find them in the Journey tab.',
  },
  {
    icon: 'low-mood',
    name: 'Low for two weeks?',
    content:
      'Then it is worth talking to a doctor, and help works. If you think of harming yourself, call your emergency number now.',
  },
  {
    icon: 'better-mood',
    name: 'Ten minutes outside',
    content: 'Daylight and a short walk can lift your mood, and help you to sleep at night.',
  },
  {
    icon: 'acne',
    name: 'Give skin care time',
    content: `Most treatments for spots take ${ACNE_TREATMENT_TIME} to work. Wash gently twice a day, and do not squeeze.`,
  },
  {
    icon: 'earlier-on',
    name: 'Pills and time zones',
    isForPills: true,
    content:
      'Before a long flight, decide when you will take your pill there. Let no more than 24 hours pass between two of them.',
  },
  {
    icon: 'vomiting',
    name: 'Sick after a pill',
    isForPills: true,
    content: `If you vomit within three hours of taking a birth control pill, take another one as soon as you can. ${CONDOMS_AFTER_VOMITING}`,
  },
  {
    icon: 'period-medium',
    name: 'How long a tampon can stay',
    content:
      'Change it every four to eight hours, and use the lightest one that is enough. That keeps the risk of a rare but serious infection low.',
  },
  {
    icon: 'menstrual-cycle',
    name: 'No cycle is like clockwork',
    content:
      'Cycles of 21 to 35 days are usual, and so are a few days more or less from month to month.',
  },
  {
    icon: 'spotting',
    name: 'Bleeding after sex',
    content:
      'It is often harmless, but have it checked, even if your cervical screening is up to date.',
  },
  {
    icon: 'constipation',
    name: 'Fibre, little by little',
    content:
      'Whole grains, beans and vegetables keep your digestion going. Add them gradually, and drink enough with them.',
  },
  {
    icon: 'sleepy',
    name: 'Coffee before lunch',
    content:
      'Coffee, tea and cola can keep you awake many hours later. Try a week without them in the afternoon.',
  },
  {
    icon: 'low-libido',
    name: 'Sex should not hurt',
    content:
      'Dryness, an infection or tension can be behind the pain. All of them can be treated, so ask a doctor.',
  },
  {
    icon: 'backache',
    name: 'Strong muscles, strong bones',
    content:
      'Use your muscles on two days a week: carry, climb, squat or lift. It protects your back and your bones.',
  },
  {
    icon: 'condom-used',
    name: 'Where condoms like to live',
    content:
      'Keep them cool, dry and away from keys. Check the date, and use no oil or body lotion with latex.',
  },
  {
    icon: 'std-teleconsultation',
    name: 'Many infections are silent',
    content:
      'Chlamydia and others often cause no symptoms. With a new partner, a test gives both of you certainty.',
  },
];
