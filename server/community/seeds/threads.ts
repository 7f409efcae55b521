import {
  ACNE_TREATMENT_TIME,
  BLEEDING_SETTLES_IN,
  WHEN_TO_ASK_ABOUT_FERTILITY,
} from '#/constants/healthFacts';
import type { PictureRow } from '../../media/picturePath';
import type { Author } from './people';

type Reply = [by: Author, text: string, picture?: PictureRow];

/** A mention may leave its id empty: the seed looks it up by name. */
type Thread = {
  by: Author;
  title: string;
  text: string;
  /** Oldest first. */
  replies?: Reply[];
  isPinned?: boolean;
  picture?: PictureRow;
};

const thread = (by: Author, title: string, text: string, ...replies: Reply[]): Thread => ({
  by,
  title,
  text,
  replies,
});

const birthControl = [
  thread(
    'kopi',
    'Took my pill five hours late',
    'I am on the combined pill and slept through my alarm. I took it as soon as I woke up. Do I need a backup method this week?',
    ['luna', 'This happened to me last month. I now keep a second alarm an hour after the first.'],
    [
      'drOng',
      'With most combined pills, one pill that is less than 24 hours late does not reduce your protection. Take the next one at the usual time. Progestogen-only pills have a shorter window, so check your leaflet.',
    ],
    ['kopi', 'd/[Dr Hui Min Ong]() thank you, that is a relief. Mine is a combined one.'],
  ),
  {
    ...thread(
      'pill',
      'How do you remember your pill when travelling?',
      'I fly to London next month and usually take mine at 9 PM. Do you keep to home time or move to local time?',
      [
        'owl',
        'I keep to home time for short trips, with an alarm that is set to the Singapore time zone.',
      ],
      [
        'drNair',
        'Either works. The aim is to leave no more than 24 hours between pills, so if you move the time, take it earlier rather than later. Pack a spare strip in your hand luggage. p/[Birth Control Pills](sg-birth-control-pills)',
      ],
      ['pill', 'A spare strip in my hand luggage is a good idea. Thank you both!'],
      ['maya', 'm/[MorningMoon]() have a lovely trip! Mine lives in the pouch with my passport.'],
    ),
    picture: ['ph:suitcase-rolling', 'jade', ['blister', 'ph:alarm']] as const,
  },
  thread(
    'anon',
    'Spotting in my second month on the pill',
    'I have light brown spotting in the middle of the pack and have not missed any pills. Is this something that settles?',
    [
      'jas',
      'Mine stopped in the third pack. Logging it helped me to see that it was getting lighter.',
    ],
    [
      'drOng',
      `Spotting is common in the first ${BLEEDING_SETTLES_IN} and usually settles. See a doctor if it goes on longer, becomes heavy, comes with pain or happens after sex.`,
    ],
  ),
  thread(
    'fern',
    'What was your IUD fitting like?',
    'My appointment is on Friday and I am nervous. I would love honest accounts, good or bad, and any tips for the day.',
    [
      'sunny',
      'Strong cramps for a minute or two, then a day like a period. I was glad that I had eaten first.',
    ],
    [
      'owl',
      'It hurt more than I expected. Ask about pain relief beforehand, and know that you can ask them to stop.',
    ],
  ),
  thread(
    'patch',
    'Patch edges keep lifting in the humidity',
    'By day five the corners of my patch start to curl. Where do you put yours so that it stays on?',
    [
      'luna',
      'Upper arm works best for me, on dry skin with no lotion, pressed down for ten seconds.',
    ],
    [
      'drNair',
      'If it no longer sticks by itself, replace it and do not tape it on. Your leaflet says what to do if it may have been loose for a day or longer.',
    ],
  ),
  thread(
    'maya',
    'Implant or pill for a forgetful person?',
    'I have missed three pills this month and I am tired of worrying. Has anyone switched to the implant?',
    [
      'kopi',
      'I had one for three years and loved not thinking about it. My bleeding was unpredictable, though.',
    ],
    [
      'drOng',
      'The implant is among the most effective methods, because there is nothing to remember. Until you switch, follow the missed-pill advice and use condoms. p/[Doctor Consultations](sg-consultations)',
    ],
  ),
  thread(
    'tala',
    'Nakalimutan ko ang pill kagabi',
    'Combined pill po ang gamit ko at nainom ko na kaninang umaga. Kailangan ko pa ba ng backup ngayong linggo?',
    [
      'drReyes',
      'Kung isang combined pill lang ang nakalimutan at nainom mo na, protektado ka pa rin. Inumin ang susunod sa karaniwang oras. p/[Contraceptive Pills](ph-birth-control-pills)',
    ],
    ['ube', 'Nag-alarm ako gabi-gabi, malaking tulong talaga sa akin.'],
  ),
  thread(
    'jas',
    'Do antibiotics stop the pill from working?',
    'My dentist gave me amoxicillin and a friend says that it cancels the pill. Is that true?',
    [
      'drNair',
      'Most antibiotics, amoxicillin included, do not affect the pill. Rifampicin and rifabutin do. Vomiting or severe diarrhoea can also matter, so follow your leaflet if that happens.',
    ],
  ),
  thread(
    'anon',
    'Condom broke last night, what now?',
    'I am not on any other contraception and I am trying not to panic. How much time do I have?',
    [
      'drOng',
      'Emergency pills work best when taken early: within three days for levonorgestrel and five for ulipristal. A copper IUD within five days is the most effective option. Please speak to a doctor today. p/[Emergency Contraception](sg-emergency-contraception)',
    ],
    ['sunny', 'Sending a hug. The doctor I saw was kind, and it was all over in ten minutes.'],
  ),
];

const periods = [
  {
    ...thread(
      'fern',
      'My cramp survival kit',
      'A hot water bottle, ginger tea and a slow walk get me through the first day. What is in yours?',
      ['luna', 'Stick-on heat patches. Nobody at work can tell that I am wearing one.'],
      ['kopi', 'Taking my usual painkiller early instead of waiting until it is bad.'],
      ['maya', 'Porridge, a blanket and a series that I have already seen twice.'],
      ['jas', 'Chamomile tea and an early night, with the phone in another room.'],
      ['owl', 'A long warm shower aimed at my lower back does wonders.'],
      ['fern', 'I forgot one: ten minutes of child’s pose on the bedroom floor.'],
      ['sunny', 'Loose trousers. I own a pair only for these days.'],
      [
        'drNair',
        'Heat and gentle movement both help with cramps. If pain keeps you from work, school or sleep, please see a doctor: it can be treated.',
      ],
      ['pill', 'So many good ideas already. I am trying the heat patches next month.'],
      [
        'luna',
        'm/[MorningMoon]() stick them on your underwear, not on your skin, and do not sleep in them.',
      ],
      ['tala', 'Salabat, which is our ginger tea, made strong the way my lola does.'],
      ['ube', 'My cat on my stomach. Warm, heavy and she even purrs.'],
      ['anon', 'Telling my manager honestly. She lets me work from home now.'],
      ['period', 'A pillow between my knees when I sleep on my side.'],
      ['us', 'A rice bag that goes in the microwave. I sewed it from an old shirt.'],
      ['kopi', 'I also skip my second coffee that day, with great sadness.'],
      ['employee', 'I keep a pouch in my desk with pads, spare underwear and a snack.'],
      ['maya', 'm/[DeskPlant]() the desk pouch has saved me and two colleagues so far.'],
      ['jas', 'An easy swim, if I can talk myself into leaving the house.'],
      ['owl', 'Slow breathing when a wave comes. In for four, out for six.'],
      ['invited', 'Cooking soup the weekend before, so that dinner is already done.'],
      ['fern', 'Checking my calendar and planning nothing big for day one.'],
      ['sunny', 'Dark chocolate. No science claimed, it just cheers me up.'],
      ['patch', 'Period underwear at night, so that I do not wake up worrying.'],
      ['ph', 'A big bottle of water beside me, or I end up with a headache too.'],
      [
        'anon',
        'None of this was enough for me, and it turned out to be endometriosis. Do get checked.',
      ],
      [
        'mod',
        'Thank you for sharing that. Others with the same experience are in a/[PCOS & Endo]() too.',
      ],
      ['luna', 'On light days an easy jog helps me more than resting does.'],
      ['tala', 'Asking my partner for a lower back rub while we watch something.'],
      ['ube', 'Warm socks. I do not know why, but cold feet make it worse.'],
      ['period', 'Logging the pain each month, which made it easier to explain to my doctor.'],
      ['kopi', 'Saving this thread. It is the most useful thing I have read all week.'],
      ['maya', 'Coming back to report that ginger tea with honey is now a habit.'],
      ['jas', 'And being kind to myself when I get less done than usual.'],
    ),
    picture: ['ph:coffee', 'warm', ['ph:heart', 'ph:moon-stars']] as const,
  },
  thread(
    'luna',
    'Period is a week late but the test is negative',
    'I have been training for a half marathon and work is stressful. Could that be enough to delay it?',
    [
      'drOng',
      'Stress and hard training can both delay ovulation. If you could be pregnant, test again in a week. See a doctor if you miss three periods, or sooner if you have pain.',
    ],
    ['luna', 'It arrived this morning. I am adding a rest day and a bigger lunch.'],
  ),
  thread(
    'owl',
    'First month with a menstrual cup',
    'It took three days to get the hang of it, but I am a convert. Happy to answer beginner questions.',
    ['fern', 'How do you manage it at the office? That is what holds me back.'],
    [
      'owl',
      'm/[FernAndIvy]() on most days I only empty it at home. On heavy days I take a water bottle into the cubicle.',
    ],
  ),
  thread(
    'anon',
    'How heavy is too heavy?',
    'I change a night pad every two hours on my second day. I thought that everyone did until a friend looked shocked.',
    [
      'drNair',
      'Changing every one to two hours, large clots or bleeding for more than seven days are all worth a visit, with a blood test for anaemia. Get urgent care if you feel faint or short of breath. p/[Chat with a Doctor](doctor-chat)',
    ],
  ),
  thread(
    'sunny',
    'Is a 34 day cycle normal?',
    'Everything I read talks about 28 days, but mine has always been between 32 and 34.',
    [
      'drOng',
      'Yes. Adult cycles of about 21 to 35 days are usual, and yours is steady. It is a change from your own pattern that deserves attention.',
    ],
  ),
  thread(
    'ube',
    'Ano ang ginagawa ninyo sa dysmenorrhea?',
    'Sobrang sakit ng puson ko tuwing unang araw at hindi ako makapasok sa trabaho. May tips po ba kayo?',
    ['ph', 'Hot compress at salabat ang nakakatulong sa akin.'],
    [
      'drReyes',
      'Kung hindi ka na nakakapagtrabaho dahil sa sakit, magpatingin na sa doktor. May mga gamot para dito. p/[Online Consultations](ph-consultations)',
    ],
  ),
  thread(
    'jas',
    'Headaches just before my period',
    'My log shows a headache two days before every period. Does anyone else have this pattern?',
    [
      'drNair',
      'The fall in oestrogen before a period is a common trigger. Tell your doctor if you see flashes or zigzags first, because migraine with aura affects which contraception is safe.',
    ],
  ),
  thread(
    'maya',
    'Talking to my niece about her first period',
    'She is eleven and asked me instead of her mum. What do you wish that someone had told you?',
    ['kopi', 'That it can be brown at first, and that it is irregular for a year or two.'],
    [
      'fern',
      'Give her a little pouch for her school bag. The tips in t/[My cramp survival kit]() might help later on.',
    ],
  ),
];

const sexualHealth = [
  thread(
    'drNair',
    'When should you get an STI test?',
    'Many infections cause no symptoms. It is sensible to test before sex with a new partner, after sex without a condom, and once a year if your partners change. General questions are welcome here.',
    ['anon', 'How soon after sex does a test give a reliable result?'],
    [
      'drNair',
      'About two weeks for chlamydia and gonorrhoea, and up to three months for HIV and syphilis, depending on the test. After a possible exposure to HIV, seek care within 72 hours. p/[At-home STI Test](sg-at-home-sti-test)',
    ],
  ),
  thread(
    'kopi',
    'Third UTI this year',
    'I drink plenty of water and I still keep getting them. Is it time to ask for more than another course of antibiotics?',
    [
      'drOng',
      'Yes. Three in a year counts as recurrent, and a doctor can take a urine culture and discuss prevention. Fever or pain in your side needs care on the same day. p/[UTI Treatment](sg-uti-treatment)',
    ],
  ),
  thread(
    'fern',
    'Had my first cervical screening today',
    'I put it off for two years and it took three minutes. Odd and a little uncomfortable, but I am so glad it is done.',
    ['maya', 'Well done! You have just made me book mine for next week.'],
    ['pill', 'Asking for a smaller speculum made a big difference for me.'],
  ),
  thread(
    'anon',
    'Thrush or BV, how can you tell?',
    'My discharge has changed and I do not want to buy the wrong treatment. What are the differences?',
    [
      'drNair',
      'Thrush tends to itch, with thick white discharge. BV is usually thin and greyish, with a fishy smell. They overlap with other infections, so have it checked if it is your first time or you are unsure.',
    ],
  ),
  thread(
    'sunny',
    'Is 30 too late for the HPV vaccine?',
    'I missed it at school and I wonder if there is still any point in getting it now.',
    [
      'drOng',
      'It helps most before any exposure, but some adults still benefit, so it is worth discussing with your doctor. You need cervical screening either way.',
    ],
  ),
  thread(
    'anon',
    'Sex has become painful',
    'It started a few months ago and I feel embarrassed to bring it up. Has anyone been through this?',
    ['jas', 'Yes, and a pelvic floor physiotherapist helped me a lot. You are not alone.'],
    [
      'drNair',
      'This is common and has many treatable causes. Doctors hear about it often, so please do raise it, and do not push through the pain.',
    ],
  ),
  thread(
    'tala',
    'Saan puwedeng magpa-Pap smear?',
    'Unang beses ko po ito at kinakabahan ako. Masakit ba, at ano ang dapat kong ihanda?',
    ['ube', 'Sa health center ako nagtanong. Medyo hindi komportable pero mabilis lang.'],
  ),
];

const mindAndMood = [
  {
    ...thread(
      'mod',
      'Welcome! Please read this first',
      'Be kind, keep personal details private, and remember that nothing here replaces your own doctor. New to contraception? Start in g/[Birth Control]().',
      ['sunny', 'Happy to have found a place where no question is too awkward.'],
      [
        'mod',
        'If you have a question about an order, our help pages are the quickest way. p/[Delivery and Refills](sg-help)',
      ],
    ),
    isPinned: true,
  },
  thread(
    'owl',
    'The week before my period I am someone else',
    'I snap at everyone and cry at adverts, and then it lifts on the first day. How do you cope?',
    ['jas', 'Seeing it coming in my calendar helps. I plan fewer things for that week.'],
    [
      'drNair',
      'Note your mood daily for two cycles and take that to a doctor, as severe PMS can be treated. If you ever feel unsafe, contact emergency services or a crisis line straight away.',
    ],
  ),
  thread(
    'maya',
    'Small wins thread',
    'I will start: I went to bed before midnight four nights in a row. What went well for you this week?',
    ['kopi', 'I finally booked the dental appointment that I had been avoiding.'],
    [
      'pill',
      'Repotted my basil and it has survived a whole week so far.',
      ['ph:potted-plant', 'jade'],
    ],
    ['luna', 'Said no to a meeting that could have been an email.'],
  ),
  thread(
    'jas',
    'What helped you sleep better?',
    'I lie awake until two with my thoughts racing, and then I am useless in the morning.',
    ['owl', 'Writing tomorrow’s list before bed, and getting up at the same time every day.'],
  ),
  thread(
    'anon',
    'First therapy session next week',
    'I am proud that I booked it and also terrified. What actually happens in the first hour?',
    ['fern', 'Mostly they ask what brought you in. You share only as much as you want to.'],
  ),
  thread(
    'fern',
    'Feeling low since I changed pills',
    'It may be a coincidence, but I have felt flat for six weeks. Is it worth mentioning to my doctor?',
    [
      'drOng',
      'Yes. Some people notice mood changes on one pill and not on another. Book a review, and arrange another method first if you decide to stop.',
    ],
  ),
  thread(
    'luna',
    'Burnt out and cannot switch off',
    'I check my work messages in the shower. How did you set boundaries that actually held?',
    [
      'employee',
      'I took the work apps off my own phone. The first week was hard and nobody even noticed.',
    ],
  ),
];

const skin = [
  thread(
    'jas',
    'Chin breakouts every single month',
    'Like clockwork, a week before my period I get two or three deep spots on my jaw. What has worked for you?',
    ['maya', 'Spot patches stop me from picking, which halves the healing time.'],
    [
      'drOng',
      `Flares before a period are very common. Treatments take ${ACNE_TREATMENT_TIME} to work. Deep or scarring spots are a good reason to see a doctor early.`,
    ],
  ),
  thread(
    'sunny',
    'A sunscreen that survives our weather?',
    'Everything that I try slides off by the time I reach the bus stop. Which textures work for you?',
    ['luna', 'Water-resistant gels, put on fifteen minutes before I leave. And a hat.'],
  ),
  thread(
    'maya',
    'Shedding hair after a fever',
    'I was very ill three months ago and now my hair comes out in handfuls in the shower.',
    [
      'drNair',
      'Shedding two to three months after an illness is common and usually grows back. See a doctor if there are bald patches or it lasts beyond six months.',
    ],
  ),
  thread(
    'kopi',
    'I cut my routine down to three steps',
    'Cleanser, moisturiser and sunscreen. After a month my skin is calmer than it was with nine products.',
    ['jas', 'Same here, and my wallet is calmer too.'],
  ),
  thread(
    'deals',
    'My honest review of every serum I own',
    'I have tried twenty serums this year and I can talk about them all day. Ask me anything about textures.',
    ['mod', 'Sharing your experience is welcome. A reminder that selling and promotion are not.'],
  ),
  thread(
    'anon',
    'Acne came back after stopping the pill',
    'It has been four months and my skin looks as it did at sixteen. Does it calm down again?',
    [
      'fern',
      'Mine took most of a year, and a prescription cream helped. I wish I had asked sooner.',
    ],
  ),
  thread(
    'owl',
    'Dark patches on my cheeks',
    'They appeared this year and get darker after a day outside. Could it be hormonal?',
    [
      'drOng',
      'It could be melasma, which sunlight and hormones both influence. Daily sunscreen helps, and a doctor can confirm what it is.',
    ],
  ),
];

const fertility = [
  thread(
    'sunny',
    'What to do before trying for a baby?',
    'We want to start in about six months. Is there anything that I should be doing already?',
    [
      'drNair',
      'Start folic acid at least a month before, usually 400 micrograms a day. A check-up to review your medicines and vaccinations is useful too.',
    ],
  ),
  thread(
    'maya',
    'How soon did your cycle return after the pill?',
    'I stopped five weeks ago after eight years, and I am still waiting for a period.',
    ['kopi', 'Mine took about seven weeks and was regular by the third cycle.'],
    [
      'drOng',
      'You can conceive before the first period. If that is possible, take a test 3 weeks after you last had sex without protection. See a doctor if there is no period after three months.',
    ],
  ),
  thread(
    'anon',
    'Ten months of trying and feeling alone',
    'Everyone around me seems to be announcing a pregnancy. I just needed to say it somewhere.',
    ['fern', 'I hear you. It is fine to skip a baby shower and look after yourself.'],
    [
      'drNair',
      `That is hard. A check for both partners is usually offered ${WHEN_TO_ASK_ABOUT_FERTILITY}, and sooner if your cycles are irregular.`,
    ],
  ),
  thread(
    'luna',
    'Ovulation tests confuse me',
    'I always see a faint second line. Does that count as positive or not?',
    [
      'sunny',
      'On most strips it only counts when it is as dark as the control line. Check your leaflet.',
    ],
  ),
  thread(
    'fern',
    'Thinking about freezing my eggs',
    'I am 33 and single. For those who looked into it, what did you ask at the first consultation?',
    [
      'owl',
      'Success rates for my age, the full cost with storage, and how many rounds are typical.',
    ],
  ),
  thread(
    'ube',
    'Kailan dapat mag-pregnancy test?',
    'Tatlong araw na po akong delayed. Masyado pa bang maaga kung ngayon ako magte-test?',
    [
      'drReyes',
      'Puwede nang mag-test mula sa unang araw ng delay. Kung negatibo at wala pa ring regla, ulitin pagkalipas ng isang linggo.',
    ],
  ),
  thread(
    'jas',
    'Morning sickness at the office',
    'I am nine weeks along and have not told anyone at work. How did you get through the day?',
    ['maya', 'Plain crackers every hour, and ice water. An empty stomach was my enemy.'],
    [
      'drOng',
      'Small, frequent meals often help. If you cannot keep fluids down, see a doctor on the same day.',
    ],
  ),
];

const pcos = [
  thread(
    'fern',
    'Just diagnosed with PCOS',
    'I left the clinic with a leaflet and a hundred questions. What do you wish you had known at the start?',
    ['owl', 'That it is manageable, and that most miracle diets online are selling something.'],
    [
      'drNair',
      'Treatment depends on what bothers you most: cycles, skin, hair or fertility. Write down your top three questions for the next visit.',
    ],
  ),
  thread(
    'anon',
    'Seven years to an endometriosis diagnosis',
    'I was told that my pain was normal until one doctor listened. If it stops you from living your life, keep asking.',
    ['jas', 'Thank you for writing this. I have booked a second opinion.'],
  ),
  thread(
    'owl',
    'Exercise that you actually enjoy with PCOS',
    'Hard workouts leave me drained and I give up after two weeks. What have you stuck with?',
    ['luna', 'Lifting twice a week and a walk after dinner. Boring, and it works for me.'],
  ),
  thread(
    'kopi',
    'No period for four months',
    'I have PCOS and I am not pregnant. Honestly I enjoy the break, but is it a problem?',
    [
      'drOng',
      'Please see your doctor. With gaps of more than three months the lining of the womb can thicken, and there are simple ways to protect it.',
    ],
  ),
  thread(
    'sunny',
    'What to pack for a laparoscopy',
    'My surgery is in two weeks and it is my first time in hospital. What was useful to have?',
    ['anon', 'A loose dress, slip-on shoes and a small pillow to go under the seat belt.'],
  ),
  thread(
    'maya',
    'Facial hair and confidence',
    'I spend twenty minutes with the tweezers every morning and it is wearing me down.',
    ['fern', 'You are not alone. My doctor had more options than I expected, so do ask.'],
  ),
  thread(
    'ph',
    'May PCOS din ba kayo?',
    'Kaka-diagnose lang sa akin at medyo natatakot ako. Paano ninyo ito hinaharap sa araw-araw?',
    [
      'tala',
      'Limang taon na akong may PCOS. Regular na check-up at lakad araw-araw ang nakatulong sa akin.',
    ],
  ),
];

const relationships = [
  thread(
    'anon',
    'Asking a new partner to get tested',
    'I like him a lot and I do not want it to sound like an accusation. How did you put it?',
    ['kopi', 'I said that I test before every new relationship and suggested going together.'],
  ),
  thread(
    'luna',
    'Sharing the cost of contraception',
    'I have always paid for it myself and only just thought to question that. Do you split it?',
    ['sunny', 'We do. It comes out of the same account as the groceries.'],
  ),
  thread(
    'jas',
    'Our sex drives do not match',
    'We love each other, but I want sex far less often than he does and I feel guilty about it.',
    ['fern', 'Talking about it outside the bedroom helped us. You never owe anyone sex.'],
  ),
  thread(
    'owl',
    'Relatives keep asking when we will have kids',
    'The holidays are coming and I need a polite answer that ends the conversation.',
    ['maya', 'I smile, say that they will be told if there is news, and pass the food.'],
  ),
  thread(
    'anon',
    'He refuses to use condoms',
    'He says that I would not ask if I trusted him. Am I being unreasonable?',
    ['sunny', 'Not at all. It is your body, and no is a complete answer.'],
    [
      'mod',
      'You have every right to insist. If you ever feel pressured or unsafe, a doctor or a local helpline can support you in confidence.',
    ],
  ),
  thread(
    'kopi',
    'My boyfriend learnt how cycles work',
    'He read up on it by himself and now restocks my pads. The bar is low, but I am touched.',
    ['luna', 'This is the kind of news that I come here for.'],
  ),
  thread(
    'sunny',
    'Making friends in your thirties',
    'I moved here for work a year ago and my weekends are very quiet. Where did you find your people?',
  ),
  thread(
    'maya',
    'Telling my mum that I am on the pill',
    'She is quite traditional and I would rather tell her than have her find the packet. Any advice?',
    ['jas', 'I chose a calm moment and kept it short. It is also fine to keep it private.'],
  ),
];

/** The first five are the most popular. */
export const GROUPS: {
  name: string;
  picture: [drawing: PictureRow[0], tone: PictureRow[1]];
  threads: Thread[];
}[] = [
  { name: 'Birth Control', picture: ['blister', 'warm'], threads: birthControl },
  { name: 'Periods', picture: ['ph:drop', 'rose'], threads: periods },
  { name: 'Sexual Health', picture: ['ph:shield-plus', 'jade'], threads: sexualHealth },
  { name: 'Mind & Mood', picture: ['ph:cloud-sun', 'sand'], threads: mindAndMood },
  { name: 'Skin & Hair', picture: ['ph:sparkle', 'jade'], threads: skin },
  { name: 'Fertility', picture: ['ph:baby', 'warm'], threads: fertility },
  { name: 'PCOS & Endo', picture: ['ph:flower-tulip', 'sand'], threads: pcos },
  { name: 'Relationships', picture: ['hearts', 'rose'], threads: relationships },
];
