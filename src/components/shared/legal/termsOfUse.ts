/** Sample text for the operator to replace, in the format of `LegalText`. */
export const termsOfUse = `
Last Modified: 30 March 2022

NOLU IS NOT FOR EMERGENCIES. ITS SERVICES ARE MEANT ONLY FOR CERTAIN CONDITIONS THAT ARE NOT URGENT.
IF YOU THINK THAT YOU HAVE AN EMERGENCY, CALL YOUR DOCTOR OR YOUR LOCAL EMERGENCY NUMBER AT ONCE.

PLEASE READ THESE TERMS CAREFULLY BEFORE YOU USE THE SERVICES, THE WEBSITE OR THE APP. THEY ARE AN
EXAMPLE THAT COMES WITH NOLU: WHOEVER OPERATES NOLU FOR OTHER PEOPLE REPLACES THEM WITH TERMS OF
THEIR OWN AND HAS THOSE CHECKED BY A LAWYER.

PLEASE READ THE TELEHEALTH CONSENT IN SECTION 16 TOGETHER WITH THESE TERMS. IT TELLS YOU WHAT A
CONSULTATION AT A DISTANCE CAN DO AND WHAT IT CANNOT.

1. INTRODUCTION

These terms are an agreement between you and the operator of Nolu. In what follows, "we" and "us"
mean the operator: whoever runs the servers that your app talks to.

"Nolu" means the app for phones and browsers, its website, and everything that you can do there:
tracking, reminders, insights, the community, online consultations, doctor chat and the shop.

By making an account or by using Nolu you accept these terms. If you do not accept them, please do
not use Nolu.

Some services have rules of their own, such as the community guidelines or the terms of doctor chat.
Those hold together with these terms. Where the two differ, the rules of the service come first.

2. MODIFICATION OF THE TERMS

We may change these terms, for instance when Nolu gets a new service or when the law changes. The
new terms appear here with their date. If a change matters to you, we tell you about it at least 30
days before it takes effect. If you go on using Nolu after that day, you accept the new terms; if
you do not want to, you can delete your account before it.

3. DESCRIPTION OF NOLU

Nolu helps you to look after your own health. With it you can:

(a) log your contraception and your periods, and see what your logs mean for today;

(b) get reminders, and read articles and plans that fit what you track;

(c) talk to other women in the community;

(d) write to doctors and consult them at a distance, where that is offered in your country; and

(e) order health products, and medicines that a doctor has prescribed for you.

What Nolu tells you about your protection is worked out from what you log and from published medical
guidance. If you log something wrongly, too late or not at all, the result is wrong too.

No method of contraception is completely safe, and Nolu does not make one safer. It helps you to use
your method as it is meant to be used.

Predictions of periods and fertile days are estimates. Please never use them as contraception.

Doctors, pharmacies and laboratories that you meet through Nolu work on their own responsibility. We
bring you together with them, but we do not tell them how to treat you.

Not every service is offered in every country. The app shows you which ones are there for you.

4. ACCESS TO SERVICES

You may use Nolu if all of the following is true:

• You are old enough to make this agreement by the law of your country, or a parent or guardian
agrees to it for you.

• You are at least 18 years old, if you want to consult a doctor or order a medicine.

• You use Nolu for yourself and not in the name of somebody else.

• We have not closed an earlier account of yours for breaking these terms.

You need a device and an internet connection of your own to use Nolu. What your network charges you
for the connection is not part of our prices.

5. REGISTRATION, USER ACCOUNTS, AND USER DATA

To use most of Nolu you need an account. Please give us your true name, date of birth and country,
and keep them up to date. Doctors and pharmacies rely on them.

Your account is yours alone. Keep your password to yourself, and tell us at once if you believe that
somebody else is using your account. Until you tell us, we have to take what is done in it for your
own doing.

What you log stays yours. You allow us to store it and to work with it as far as we need to in order
to give you the services. The privacy policy says what we do with it and what we do not.

6. RESPONSIBILITIES AND ACKNOWLEDGEMENT

By using Nolu you agree to the following:

• You are responsible for your own health, and for the decisions that you make about it.

• You answer the questions of doctors and of the app truthfully and completely.

• You read the leaflet that comes with a medicine before you take it, and you follow it.

• You tell us at support@nolu.example.com if something in Nolu seems wrong to you.

• You do not put off a visit to a doctor because of something that you have read in Nolu.

• You see a doctor if a symptom is strong, is new to you or does not go away.

• You check what the app shows about your protection against what you know yourself.

• You take a pregnancy test or ask a doctor if you think that you may be pregnant, whatever the app
says.

• You know that most methods of contraception do not protect you from infections.

• You keep your device and its time zone set correctly, because reminders depend on them.

7. DESIGNATED REPRESENTATIVE

If you need help with your account, you may name somebody who acts for you, such as a parent, a
partner or a carer. Please tell us in writing who that is. What your representative does in your
account counts as done by you, until you tell us that it should no longer be so.

8. RESTRICTIONS ON USE

Nolu works for everyone only if nobody misuses it. You may not:

• use Nolu for anything that is against the law;

• pretend to be somebody else, or use somebody else's account;

• give a doctor false answers in order to get a medicine;

• pass on or sell a medicine that was prescribed for you;

• insult, threaten or harass others;

• publish private facts about other people;

• publish advertising, or send messages that nobody has asked for;

• give medical advice in the community as if you were a doctor;

• try to get into accounts or servers that are not open to you;

• disturb Nolu, for instance by flooding it with requests or by spreading harmful programs;

• collect what other members write, by hand or with a program;

• copy texts and pictures from Nolu in order to publish them as your own; or

• remove notes about who has made something.

9. SALE OF PRODUCTS & SERVICES

You can order products and services through Nolu. An order is an offer from you. The agreement is
made when we accept it, which we do by sending you a confirmation or by sending the goods.

Prices are shown in the currency of your country and contain the taxes that apply there. Delivery is
added where the app says so, before you order.

Pictures of products show as well as possible what you get. Packages can look different from time to
time.

Medicines that need a prescription are sold only after a doctor has prescribed them for you through
Nolu. The doctor may decide against it. You then get back what you have paid for the medicine.

We may limit how much one person can order, and we may refuse an order. We then tell you why, and we
return what you have paid.

We deliver to the address that you give us. Please make sure that somebody can receive the parcel
there. For some medicines the courier has to see a proof of age.

The delivery times that we show are estimates. If an order is much later than that, you can cancel
it and get your money back.

Please check your order when it arrives. If something is missing, damaged or wrong, write to us
within 7 days and send us a picture. We replace it or return your money.

For safety, medicines and opened health products cannot be returned unless something is wrong with
them. This does not limit the rights that the law gives you as a buyer.

You can cancel an appointment until the time that is shown with it, and you get your money back.
After that time the doctor has kept it free for you, and the price stays due.

Credits for messages to doctors are valid until the date that is shown with them. If no doctor
answers you in the promised time, you get the credit back.

10. FREE TO USE PRODUCTS AND SERVICES

Tracking, reminders, insights and the community cost you nothing. We may change or end free
services, or ask for money for them in the future. We never do so without telling you first, and you
can always take what you have logged with you.

11. ERRORS, INACCURACIES AND OMISSIONS

Now and then a text, a price or a picture in Nolu may be wrong, out of date or incomplete. We mend
such errors when we find them, and we are glad if you tell us about them.

If a price was wrong when you ordered, we ask you whether you still want the product at the right
one. If you do not, we cancel the order and return your money.

12. LICENSE AND USE

We allow you to use Nolu for yourself, on as many devices of your own as you like. This permission
is not exclusive, cannot be passed on, and ends when your account ends. Where parts of Nolu come
with an open licence, you have the rights that this licence gives you, whatever these terms say.

13. ACCURACY, COMPLETENESS AND TIMELINESS OF INFORMATION

We take care that what you read in Nolu is right, and we base it on published medical guidance.
Medicine changes, though, and a general text cannot know your own case. Please do not make a
decision about your health on the strength of such a text alone.

Older texts may stay in Nolu for reference. We may change any text at any time, but we do not
promise to keep every one of them up to date.

14. ACCURACY OF BILLING AND ACCOUNT INFORMATION

Please give us a billing address, a delivery address and payment details that are right and up to
date, so that your orders reach you and we can write to you about them.

You may pay only with a card or an account that is yours, or whose owner has agreed.

If a payment fails, we tell you and try it again. We send an order only when it has been paid for.

15. DISCLAIMER; LIMITED HEALTH CARE SERVICES

Nolu does not replace a doctor whom you see in person. The app itself does not examine you, does not
find out what illness you have and does not treat you.

What you read in Nolu is general information. This holds for insights, plans, tips, reminders and
everything that the app works out from your logs.

What other members write in the community is their own opinion. We do not check whether it is right,
and it is not medical advice, even if it sounds like it.

Doctors whom you meet through Nolu can help you only with the conditions that the app names. For
anything else, please see a doctor near you.

A doctor at a distance knows only what you tell and show her. She may decide that you have to be
seen in person, and may then decline to advise you or to prescribe anything.

We do not promise that a doctor will prescribe a certain medicine, or that a treatment will work.

We do not recommend a certain doctor, pharmacy, product or test. That something can be found in Nolu
does not mean that it is right for you.

If your condition gets worse, or if a medicine does not agree with you, see a doctor or go to a
hospital at once. Do not wait for an answer in Nolu.

16. TELEHEALTH CONSENT

A consultation at a distance means that you and a doctor talk or write to each other without
meeting. By asking for one you agree to the following:

• You know what such a consultation can do and what it cannot. The doctor is not able to touch or
examine you, and the connection can fail.

• You know that you can stop at any time and see a doctor in person, and that this has no effect on
your right to later care.

• You agree that the doctor sees what you have answered and logged, as far as she needs it, and that
she keeps notes as the law tells her to.

• You know that what you say stays between you and the doctor, except where the law demands
something else.

17. PAYMENT

You pay with one of the ways that the app shows you. A payment service takes the money for us; we
never see the number of your card. By paying you also accept the rules of that service.

If we owe you money, we return it in the way in which you have paid. Depending on your bank, it can
take up to 14 days until it is back in your account.

18. PRIVACY

The privacy policy tells you what we learn about you, what we use it for and who else sees it. It
belongs to these terms, and you find it in the app wherever you find these.

19. INTELLECTUAL PROPERTY

The name Nolu, its logo, its texts, its pictures and its design belong to the operator of Nolu or to
those who have allowed us to use them. Please ask us before you use them outside the app.

If you tell us an idea for making Nolu better, we may use it without paying for it. You may go on
using it too.

20. LINKS TO THIRD-PARTY HYPERLINKS AND WEBSITES

Nolu contains links to websites that others run. We put them there because we think that they are
useful, but we have no influence on what these sites show or do.

When you follow such a link, the terms and the privacy policy of that site hold. Please read them
before you buy something there or tell them anything about yourself.

21. USER COMMENTS, FEEDBACK AND OTHER SUBMISSIONS

What you write in the community stays yours. You allow us to store it there, to show it to the other
members and to translate it for them. This permission ends when you delete what you have written,
except for what others have quoted from it.

You are responsible for what you write. It must be your own, it must not break the law or the
community guidelines, and it must not hurt the rights of others.

We may remove what breaks these rules. If you believe that we have removed something wrongly, or
that something should be removed, please tell us. A person will look at it.

22. DISCLAIMER OF WARRANTIES

WE GIVE YOU NOLU AS IT IS AND AS IT IS AVAILABLE. AS FAR AS THE LAW ALLOWS, WE MAKE NO PROMISES
ABOUT IT BEYOND THOSE THAT ARE WRITTEN IN THESE TERMS.

WE DO NOT PROMISE THAT NOLU IS ALWAYS THERE, THAT IT IS FREE OF ERRORS, OR THAT EVERY REMINDER
REACHES YOU IN TIME. DO NOT RELY ON A REMINDER ALONE.

WE DO NOT PROMISE THAT WHAT NOLU SAYS ABOUT YOUR PROTECTION, YOUR PERIODS OR YOUR FERTILE DAYS IS
RIGHT IN YOUR CASE.

23. LIMITATION OF LIABILITY

AS FAR AS THE LAW ALLOWS, WE ARE NOT LIABLE FOR HARM THAT COMES FROM USING NOLU OR FROM NOT BEING
ABLE TO USE IT. WHERE WE ARE LIABLE, WE PAY AT MOST WHAT YOU HAVE PAID TO US IN THE TWELVE MONTHS
BEFORE.

NOTHING IN THESE TERMS LIMITS OUR LIABILITY FOR DEATH OR INJURY THAT WE CAUSE BY CARELESSNESS, FOR
FRAUD, OR FOR ANYTHING ELSE FOR WHICH THE LAW DOES NOT ALLOW A LIMIT.

24. INDEMNIFICATION

If somebody makes a claim against us because you have broken these terms or the law, you pay what
that costs us, as far as it is your fault. We tell you about such a claim at once and give you the
chance to answer it.

25. MODIFICATIONS TO THE PLATFORM

We go on working on Nolu. Services may be added, changed or taken away. If we end a service for
which you have paid, you get back the part of the price that you have not yet used. If we end Nolu
as a whole, we tell you at least 60 days before, so that you can take what you have logged with you.

26. SUSPENSION AND TERMINATION RIGHTS

You can stop using Nolu at any time and delete your account in the settings of the app. Orders that
you have already made are still carried out, unless you cancel them.

We can lock or close your account if you break these terms badly or more than once, or if the law
obliges us to. Except in urgent cases we warn you first, and we tell you the reason.

When your account ends, the sections of these terms that are meant to last go on to hold, such as
those on liability and on disputes.

27. GOVERNING LAW; DISPUTE RESOLUTION; ARBITRATION; CLASS ACTION WAIVER

PLEASE READ THIS SECTION CAREFULLY. IT SAYS HOW A DISPUTE BETWEEN YOU AND US IS SETTLED. IT DOES NOT
TAKE AWAY ANY RIGHT THAT THE LAW OF YOUR COUNTRY GIVES YOU AS A CONSUMER.

Governing Law. The law of Singapore applies to these terms. If you live in another country, the
rules that protect consumers there apply to you as well.

Arbitration Agreement. If you are not content with us, please write to us first, so that we can try
to find an answer together. If we have not found one after 60 days, either side can bring the
dispute before an arbitrator in place of a court. You can still go to the court for small claims in
your country.

NO CLASS ARBITRATIONS, CLASS ACTIONS, OR REPRESENTATIVE ACTIONS. AS FAR AS THE LAW ALLOWS, EACH
DISPUTE IS SETTLED BETWEEN YOU AND US ALONE, AND NOT TOGETHER WITH THE DISPUTES OF OTHERS.

Arbitration Rules. The arbitration takes place at the arbitration centre in Singapore that the
operator of Nolu names here, in English and by the rules that this centre has on the day on which it
begins. They can be read at https://arbitration.example.com/rules.

28. MISCELLANEOUS

These terms and the rules that they name are the whole agreement between you and us about Nolu.

If a part of these terms does not hold before the law, the rest does. If we do not insist on one of
our rights at once, we do not lose it.

You may not pass your rights from these terms on to somebody else without asking us. We may pass
ours on to whoever takes over Nolu, and we tell you when we do.

29. COPYRIGHT INFRINGEMENT CLAIMS

If you believe that something in Nolu uses a work of yours without permission, please write to
copyright@nolu.example.com. So that we can act on your notice, please tell us:

• which work it is about;

• where in Nolu you have found it;

• your name, and how we can reach you;

• that you believe in good faith that its use has not been allowed;

• that what you say is true, and that the work is yours or that you act for its owner; and

• your signature, which can be a typed one.

30. CONTACT INFORMATION

If you have a question about these terms, please write to the operator of Nolu at
support@nolu.example.com.
`;
