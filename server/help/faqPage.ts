import type { FastifyInstance } from 'fastify';
import { appLink } from '../http/appLinks';
import { type Html, html, sendPage } from '../http/html';

const FAQ: Record<string, [question: string, answer: string | Html][]> = {
  Tracking: [
    [
      'How do I log my pill or my period?',
      'Press Log on Today. To log for an earlier day, choose that day in the week above first.',
    ],
    [
      'What does my protection status mean?',
      'Nolu works it out from your method and your logs, following published guidance. It is only as accurate as your logs, and it does not replace your doctor or the leaflet in your pack.',
    ],
    [
      'I logged something by mistake. Can I remove it?',
      'Yes. Open your profile, choose Activity History and delete the log. Your status follows at once. Only benefits can’t be removed.',
    ],
    [
      'How do I change my method or my usual time?',
      'Open your profile and choose My Birth Control. Your earlier logs stay in your history.',
    ],
    [
      'Can I track both my periods and my contraception?',
      'Yes. Open your profile, choose Tracker Options and select both. Predicted periods and fertile days are estimates: do not rely on them to prevent pregnancy.',
    ],
  ],
  'Doctors and orders': [
    [
      'Where can I see a doctor through Nolu?',
      'Doctor chat is offered in Singapore and the Philippines. Telehealth is offered in Singapore, for ages 18 and over; in the Philippines you can order from our shop. Tracking, insights and the community work everywhere.',
    ],
    [
      'Where do I find my orders?',
      html`In your <a href="${appLink('orderHistory?selectedCategory=Orders')}">order history</a>. Press an order to see its status.`,
    ],
    [
      'Can I use Nolu in an emergency?',
      'No. Call your local emergency number (995 in Singapore, 911 in the Philippines) or go to the nearest emergency department.',
    ],
  ],
  'Your account': [
    [
      'My employer offers me Nolu. What can it see?',
      'Only how many of its people use Nolu, never what you log, ask or book.',
    ],
    [
      'How do I change my password or my country?',
      'Open your profile and choose Settings. A new password signs you out on all your devices. Your country decides which services you are offered.',
    ],
    [
      'How do I delete my account?',
      'Open your profile, choose Settings and then Delete Account. Your logs, orders and photos are deleted with it and cannot be restored.',
    ],
    [
      'Something is not working. Who can help?',
      'Open your profile and choose Help Centre. Describe what happened, and add a screenshot if you can.',
    ],
  ],
};

const content = html`
  <style>
    h2 { margin: 28px 0 8px; font-size: 1rem; }
    details { margin-bottom: 8px; border-radius: 16px; background: #fff; box-shadow: 2px 0 5px #2c41421a; }
    summary { display: flex; gap: 12px; justify-content: space-between; padding: 14px 16px; cursor: pointer; }
    summary::-webkit-details-marker { display: none; }
    summary::after { content: '+'; color: #457672; font-size: 1.25rem; }
    [open] summary::after { content: '−'; }
    details p { margin: 0; padding: 0 16px 16px; }
    details a { color: #457672; font-weight: 700; }
  </style>
  ${Object.entries(FAQ).map(([topic, entries]) => [
    html`<h2>${topic}</h2>`,
    entries.map(
      ([question, answer]) =>
        html`<details><summary>${question}</summary><p>${answer}</p></details>`,
    ),
  ])}
`;

export async function faqPage(server: FastifyInstance) {
  server.get('/site/nolu-app-guide-faq', (_, reply) =>
    sendPage(reply, 'Frequently asked questions', content),
  );
}
