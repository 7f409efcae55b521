import { CONDOMS_IN_DIARRHOEA } from '#/constants/healthFacts';
import { WHEN_TO_TEST } from '#/constants/pregnancyTest';

/** The texts of the protection status page; a blank line starts a new paragraph. */
export const MEANING = {
  title: 'What does my protection status mean?',
  paragraph1: `Nolu estimates from your method and your logs how well you are protected from pregnancy today.

It sums this up in one of three statuses:`,
  list: [
    '“Protected”: you use your method as it is meant to be used, so it protects you as well as it can.',
    '“Protection Affected”: something may have lowered your protection, for example a missed pill, and your Today page says what to do now.',
    '“Not Protected”: don’t rely on your method at the moment, and use condoms until your status changes.',
  ],
  paragraph2: `If your answers and logs don’t tell enough, you see “Protection Unclear”. Use condoms until it changes; your Today page says what helps.

The percentage in the ring says how well your method works in everyday life. 93% means that of 100 women who use it for a year, about 93 don’t become pregnant.

No method is fully effective, however well you use it. Could you be pregnant? ${WHEN_TO_TEST}`,
};

export const CALCULATION = {
  title: 'How is my protection status calculated?',
  paragraph: `It follows from the method you chose, when you started it, your usual time, and what you log: each pill, patch, ring or injection, and medicines that are known to interfere with it.

It can only be as good as your logs. Log each time you use your method, on the day on which you did. Forgot a log? Add it later, and everything after it is worked out anew.

Your status is information, not medical advice. It rests on published guidance, above all the US Selected Practice Recommendations for Contraceptive Use (CDC, 2024) and that of the UK Faculty of Sexual and Reproductive Healthcare (FSRH). Your own situation may differ. If you’re unsure, follow the leaflet of your method, or ask a doctor or pharmacist.

It says nothing about sexually transmitted infections: only condoms help to protect you from those. It doesn’t know your health conditions either, nor medicines that you haven’t logged.`,
};

export const CAUSES = {
  title: 'What can affect protection?',
  paragraph: `Late or missed doses are the most common cause. A combined pill counts as missed when it is 24 hours late, many mini-pills after 3 hours already.

Starting a pack, patch or ring late is just as important: it makes the break without hormones too long. That break should never last more than 7 days.

If you are sick within 3 hours of taking a pill, it may not have worked. Severe diarrhoea can have the same effect: ${CONDOMS_IN_DIARRHOEA}.

Some medicines weaken hormonal methods, among them some for epilepsy, tuberculosis and HIV, and the herbal remedy St John’s wort. Before you start a new medicine, tell your doctor or pharmacist which method you use.

A patch that comes off, a ring that slips out, or an injection, implant or IUD that is past its time can lower your protection too.

Nolu helps you to notice this early. Log what happened to see what it means and what to do next, and set a reminder for a calm moment of your day.`,
};

export const QUESTIONS = {
  title: 'Questions about your status',
  paragraph: `Is something about your status unclear? Our care team is happy to help you where the Today page offers a chat.

For medical questions, talk to one of our doctors in Dr Chat or to your own. If you had sex without protection, don’t wait for an answer here: emergency contraception works best the sooner you take it, so go to a doctor, clinic or pharmacy right away.`,
};
