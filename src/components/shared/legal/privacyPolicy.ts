/** Sample text for the operator to replace, in the format of `LegalText`. */
export const privacyPolicy = `
THIS IS AN EXAMPLE THAT COMES WITH NOLU. WHOEVER OPERATES NOLU FOR OTHER PEOPLE REPLACES IT WITH A
POLICY OF THEIR OWN AND HAS THAT CHECKED BY A LAWYER.

PLEASE READ THIS POLICY BEFORE YOU USE NOLU. IT TELLS YOU WHAT HAPPENS TO WHAT YOU TELL US, AND MUCH
OF THAT IS ABOUT YOUR HEALTH. IF YOU DO NOT AGREE WITH IT, PLEASE DO NOT USE NOLU.

1. WHO WE ARE AND WHAT THIS POLICY COVERS

In this policy "we" means the operator of Nolu: whoever runs the servers that your app talks to.
"Nolu" means the app on your phone or in your browser, and the services that you reach through it:
tracking, reminders, insights, the community, online consultations, doctor chat and the shop.

This policy covers everything that we learn about you through Nolu. It does not cover the websites
and apps of others, even where Nolu leads you to them. They have policies of their own, and we ask
you to read those too.

2. WHAT WE COLLECT

**What you tell us about yourself**

Some of this we need to give you an account at all. The rest you may leave out; Nolu then works
without it, as far as it can.

• Your name, and the name by which you want to be called.

• Your email address, which is also the name of your account.

• Your date of birth and your country, because some services depend on them.

• Your phone number and your delivery address, if you order something or ask for a consultation.

• A photo of your identity document, where a doctor or a pharmacy has to know for certain who you
are.

• A password, which we keep only in a form from which nobody can read it.

**What you tell us about your health**

This is what Nolu is for, and it is the most private thing that you give us. You decide what you
log. You can correct or delete what you have logged.

• The contraceptive method that you use, since when, and at what time of the day.

• Each pill, patch, ring or other method that you log as taken or changed, and each one that you
missed.

• The first days, the length and the strength of your periods.

• Symptoms that you notice, and benefits that you notice.

• Medicines that you take, because some of them make contraception less safe.

• Your weight, your sleep and the water that you drink, if you log them.

• Notes that you write in your own words.

• Your answers to the questions that a doctor needs before a consultation or a prescription.

**What you do with others in Nolu**

Some parts of Nolu are there to talk to other people. What you write there reaches them.

• What you post, comment and like in the community, under the display name that you choose.

• The messages and pictures that you exchange with a doctor.

• The appointments that you book, and what was agreed in them.

• What you order, and whether it has been paid for. Your card number goes to the payment service and
never to us.

• What you report to us, and what you ask our support team.

**What your device tells us**

When the app talks to our servers, some facts about the device come along. We need them to make the
app work and to find out why it sometimes does not.

• The kind of device, its language, its country and its time zone.

• The version of the app.

• The address of your internet connection, from which we guess the country you are in.

• The address to which your reminders are sent, if you allow notifications.

• Which pages of the app are opened, and which errors happen. Reports of errors carry a number in
place of your name, and never what you logged.

3. WHY WE MAY USE IT

We use what you tell us about your health only because you agree to it. The app asks for that
agreement before it stores anything about your health, and you can take it back at any time by
deleting your account or by writing to us. What happened before then stays lawful.

We use the rest because we need it to give you what you have asked for, because the law tells us to,
or because we have a good reason that does not outweigh your own interests, such as keeping
strangers out of your account.

4. WHAT WE USE IT FOR

We use what we collect for the purposes in this list and for no others. If we ever want to use it
for something new, we ask you first.

• To open your account, and to know that it is you who signs in.

• To show you whether you are protected, and what to do next.

• To predict your next period and your fertile days.

• To remind you of a pill, a patch, an injection or an appointment.

• To tell you when a medicine that you log can make your method less safe.

• To show you your own history, in words and in charts.

• To choose the articles, tips and plans that fit what you track.

• To let a doctor advise you, and to let her prescribe what is right for you.

• To have a pharmacy prepare what you ordered, and to have it delivered.

• To take payments, and to pay money back.

• To show what you write in the community to those who may read it.

• To keep the community friendly, and to remove what breaks its rules.

• To answer you when you write to us.

• To send you news and offers, if you have agreed to get them.

• To find errors and mend them.

• To count how often parts of Nolu are used, so that we know which ones to improve.

• To do what the law asks of us, and to defend ourselves in a dispute.

5. WHO ELSE SEES IT

We do not sell what you tell us, and we do not give it to advertisers. We share it only with those
who need it for one of the purposes above, and only the part that they need. They are:

• Doctors whom you consult or write to, who have a duty of secrecy.

• Pharmacies that prepare your medicine.

• Laboratories that examine a test which you ordered.

• Couriers, who get your name, your phone number and your address.

• Payment services, which take and return your money.

• The companies that run the computers on which Nolu's servers work.

• The service that delivers notifications to your device.

• The service that sends our emails.

• The service that counts how Nolu is used.

• The service that collects reports of errors.

• The service through which our support team talks to you.

• Other members of the community, who see your display name and what you write there.

• Google, Facebook or Apple, if you sign in with their account. They learn that you use Nolu, but
nothing that you log.

• Your employer, if your account comes through one. It learns how many people use Nolu, but never
who does or what they log.

• Courts and authorities, when the law obliges us. We check each request, and we give no more than
we have to.

• Whoever takes over Nolu from us one day. We tell you before that happens, and this policy goes on
to hold.

Everyone who works for us in this way has promised in writing to protect what she sees and to use it
for nothing else.

6. WHERE WE KEEP IT, AND FOR HOW LONG

Our servers may stand in another country than yours. Wherever they stand, we protect what you tell
us as this policy says.

We keep what we know about you for as long as you have an account. When you delete your account, we
delete what belongs to it within 30 days, except for the following:

• What a doctor or a pharmacy has to keep by law, such as the notes of a consultation or a
prescription.

• Receipts and other papers that we need for our taxes.

• Posts in the community that others have answered. They stay, without your name.

7. HOW WE PROTECT IT

Everything that travels between your app and our servers is encrypted on its way. Your sign-in is
kept on your phone in the store that the phone has for secrets. Only those of our people who need it
for their work can reach what you have logged, and each time is recorded.

You can help. Choose a password that you use nowhere else, lock your phone, and sign out on devices
that others use too. If you use Nolu in a browser, remember that anyone who can open that browser
can open your account while you are signed in.

No protection is perfect. If anyone ever gets hold of what you have told us, we tell you and the
authorities as soon as we know, and we say what you can do about it.

8. YOUNG PEOPLE

IF YOU ARE TOO YOUNG TO AGREE TO THIS POLICY BY THE LAW OF YOUR COUNTRY, PLEASE USE NOLU ONLY WITH
THE AGREEMENT OF A PARENT OR GUARDIAN.

Consultations, prescriptions and the services that belong to them are for people of 18 years and
over. The app asks for your date of birth before it lets you use them.

If you believe that a child has given us something without that agreement, please write to us. We
will delete it.

9. YOUR RIGHTS

You can see most of what we know about you in the app itself, and you can change it there. You can
also ask us for a copy of everything, in a form that you can take elsewhere.

You can ask us to correct what is wrong, to delete what we no longer need, or to stop using it for a
certain purpose. You can take back any agreement that you gave us, each one alone if you like.

You can switch off notifications and emails in the settings of the app. Messages that you need, such
as a link to a new password, still reach you.

We answer within 30 days and take no money for it. We may ask you to show that the account is yours.
If you are not content with our answer, you can complain to the authority for data protection in
your country.

10. CHANGES TO THIS POLICY

When we change this policy, the new one appears here in the app. If a change matters to you, we tell
you about it before it takes effect.

If a change concerns what we do with what you tell us about your health, we ask for your agreement
again. Until you give it, the old policy holds for you.

11. HOW TO REACH US

If you have a question about this policy, or want to make use of one of your rights, please write to
the operator of Nolu at privacy@nolu.example.com.
`;
