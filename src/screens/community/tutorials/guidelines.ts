export type GuidelineSection = {
  heading: string;
  paragraphs?: string[];
  numbered?: string[];
  dotted?: string[];
};

export const GUIDELINES: GuidelineSection[] = [
  {
    heading: 'Introduction',
    paragraphs: [
      'The Nolu Community is a place for Nolu users to ask questions, share experiences and support one another on contraception, periods and every other part of women’s health.',
      'By reading or posting in the community, you accept these guidelines. If you break them, you may lose your right to post or your access to the community.',
      'If your access has been restricted, you may not open a new account to get around the restriction.',
      'Our moderators may review, edit or delete any topic or comment, with or without notice.',
      'You use the community at your own risk. Opinions belong to the members who post them and are not those of Nolu Healthcare.',
      'We may change these guidelines as the community grows, so please read them again from time to time.',
    ],
  },
  {
    heading: 'General Posting Guidelines',
    numbered: [
      'Be respectful. Members differ in their bodies, beliefs and choices.',
      'Be constructive. If you disagree, respond to the idea and not to the person.',
      'Stay on topic, so that others can find the answers they came for.',
      'To report a topic or comment, open its three-dot menu and choose the report entry. Reports are anonymous.',
      'Start each topic in the group that fits it best.',
      'Do not spam or post the same message more than once.',
      'Do not threaten or glorify violence, and never encourage self-harm or suicide.',
      'Do not make false or misleading claims, especially about medicines and treatments.',
      'Do not post material that you have no right to share.',
      'Do not post pornography. Frank questions about sex and health are welcome.',
      'Do not promote products or services.',
      'Do not post personal information about yourself or anyone else, such as full names, addresses or phone numbers.',
      'Do not harass other members.',
      'Do not ask members to continue a conversation outside the community.',
      'Edit your posts only in good faith, and never to change the meaning of the replies.',
      'Search before you start a topic. Your question may already have an answer.',
      'Do not engage with trolls. Report them and move on.',
      'Do not derail a discussion. If you have a different question, start a new topic.',
    ],
  },
  {
    heading: 'External Links',
    numbered: [
      'Do not link to other forums or groups.',
      'Do not link to your own blog, website or social media accounts.',
      'You may use a link to credit content that you quote with its owner’s permission.',
    ],
  },
  {
    heading: 'Transactions',
    numbered: [
      'Do not buy or sell anything, including medicines, and do not ask for or accept money.',
      'Do not share bank, card or other financial details.',
    ],
  },
  {
    heading: 'Solicitation/Promotion of Outside Organizations',
    numbered: [
      'Do not promote a business, whether or not it is your own.',
      'Do not raise funds for any person or cause.',
      'Do not repeatedly post links to outside organizations.',
    ],
  },
  {
    heading: 'Your Responsibilities',
    numbered: [
      'You are legally accountable for everything that you post.',
      'Choose a display name that does not offend or mislead.',
      'Respect the rights of others, including their privacy and reputation.',
      'Comply with the intellectual property terms of anything that you share. You agree to indemnify Nolu Healthcare against claims that arise if you do not.',
    ],
  },
  {
    heading: 'Code of Conduct',
    paragraphs: [
      'We welcome free speech and honest opinions. We also expect members to treat one another with respect and courtesy.',
      'The following conduct is not tolerated:',
    ],
    dotted: [
      'Bullying or intimidating another member',
      'Insults and name-calling',
      'Threats of any kind',
      'Stalking or repeated unwanted contact',
      'Racism or hate speech',
      'Attacks on a religion or belief',
      'Attacks on gender identity or sexual orientation',
      'Mocking a disability or health condition',
      'Shaming anyone for their body',
      'Shaming anyone for their sex life',
      'Shaming anyone for their choices about contraception, pregnancy or parenthood',
      'Blaming survivors of abuse or assault',
      'Sexual harassment or unwanted advances',
      'Any sexual content that involves minors',
      'Sharing intimate images of anyone',
      'Graphic images meant to shock',
      'Encouraging suicide or self-injury',
      'Promoting disordered eating',
      'Promoting the misuse of drugs or medicines',
      'Urging others to ignore or stop medical treatment',
      'Offering prescription medicines to others',
      'Spreading health misinformation',
      'Posing as a health professional',
      'Impersonating another member or Nolu staff',
      'Revealing another member’s identity',
      'Sharing members’ posts elsewhere without their consent',
      'Collecting data about members',
      'Defamation',
      'Scams and phishing',
      'Chain messages and pyramid schemes',
      'Posting malware or harmful links',
      'Using several accounts to influence a discussion',
      'Making reports that you know to be false',
      'Interfering with the work of moderators',
      'Encouraging or arranging anything illegal',
    ],
  },
  {
    heading: 'Trigger Warnings & Sensitive Content',
    numbered: [
      'Some subjects, such as pregnancy loss, abuse and eating disorders, can be painful to read about. Post them only under topics where readers would expect them.',
      'Begin such a post with “CW” (content warning) or “TW” (trigger warning).',
      'Name the subject after the marker, for example “TW: miscarriage”.',
      'A warning does not lift the other rules. They all still apply.',
    ],
  },
  {
    heading: 'DISCLAIMER',
    paragraphs: [
      'Everything in the community, including posts by doctors, is for information only and is not medical advice. See a health professional about your own situation, and call your local emergency number in an emergency.',
      'Nolu Healthcare is not liable for the accuracy of any post or for decisions that you base on one.',
      'A reference to a product, service or provider is not an endorsement.',
      'You agree to indemnify Nolu Healthcare and its staff against claims that arise from your use of the community.',
      'Nolu Healthcare has no control over what members say or do, inside or outside the community.',
      'As far as the law allows, Nolu Healthcare is not liable for any direct or indirect loss that results from using the community or being unable to use it.',
    ],
  },
  {
    heading: 'Changes to Guidelines & Terms of Use',
    paragraphs: [
      'We may change these guidelines at any time. The “Last Modified” date at the top shows when the current version took effect.',
    ],
  },
  {
    heading: 'Invalidity',
    paragraphs: [
      'If any provision of these guidelines is found to be invalid or unenforceable, the others remain in force.',
    ],
  },
  {
    heading: 'Deemed Consent',
    paragraphs: [
      'By continuing to use the community, you are deemed to have read and accepted these guidelines, including any changes to them.',
    ],
  },
];
