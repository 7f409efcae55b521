import { customerCareEmail } from '#/platform/buildKeys';

/** Sample text for the operator to replace, in the format of `LegalText`. */
export const termsOfUse = `
Last Modified: 30 March 2022

NOLU IS NOT FOR EMERGENCIES. ITS SERVICES ARE MEANT ONLY FOR CERTAIN CONDITIONS THAT ARE NOT URGENT.
IF YOU THINK THAT YOU HAVE AN EMERGENCY, CALL YOUR DOCTOR OR YOUR LOCAL EMERGENCY NUMBER AT ONCE.

PLEASE READ THESE TERMS CAREFULLY BEFORE YOU USE THE SERVICES, THE WEBSITE OR THE APP. THEY ARE AN
EXAMPLE THAT COMES WITH NOLU: WHOEVER OPERATES NOLU FOR OTHER PEOPLE REPLACES THEM WITH TERMS OF
THEIR OWN AND HAS THOSE CHECKED BY A LAWYER.

PLEASE READ THE TELEHEALTH CONSENT IN SECTION 16 TOGETHER WITH THESE TERMS. IT TELLS YOU WHAT A
REMOTE CONSULTATION CAN DO AND WHAT IT CANNOT.

1. INTRODUCTION

These terms are an agreement between you and the operator of Nolu. In what follows, "we" and "us"
mean the operator: whoever runs the servers that your app connects to. "You" means the person who
holds the account. The agreement covers every way in which you use Nolu, whether you joined by
yourself or your employer enrolled you, and whether you pay for a service or use only the free ones.

"Nolu" means the app for phones and browsers, its website, and everything that you can do there:
tracking, reminders, insights, the community, online consultations, doctor chat and the shop. It
includes Nolu for Work, the edition for the employees of member companies. A "provider" is a doctor,
pharmacist, pharmacy, clinic or laboratory that offers its services through Nolu. "Content" means
texts, pictures and videos, whether we or our members supply them.

By creating an account or by using Nolu you accept these terms. If you do not accept them, please do
not use Nolu. You show your acceptance by ticking the box beside the link to these terms, which has
the same effect as a signature on paper. You also agree that we may send you notices about your
account and your orders electronically, in the app or by email.

Some services have rules of their own, such as the community guidelines or the terms of doctor chat.
Those apply together with these terms. Where the two differ, the rules of the service come first.
The app shows you those rules before you first use the service. If your employer has an agreement
with us, it decides which benefits you are offered, but it does not reduce your rights under these
terms.

2. MODIFICATION OF THE TERMS

We may change these terms, for instance when Nolu gets a new service or when the law changes. The
new terms appear here with their date. If a change matters to you, we tell you about it at least 30
days before it takes effect. If you go on using Nolu after that day, you accept the new terms; if
you do not want to, you can delete your account before it. A change never applies backwards: an
order, an appointment or a dispute remains under the terms that applied when it began.

3. DESCRIPTION OF NOLU

Nolu helps you to look after your own health. With it you can:

(a) log your contraception, periods, symptoms and medicines, and see what your logs mean for today
and how your cycles compare over time;

(b) get reminders at the time that you choose, and read articles and action plans that fit what you
track;

(c) join groups in the community, ask questions and share your experience with other members under a
display name;

(d) write to doctors, answer medical questionnaires and book remote consultations, where these are
offered in your country; and

(e) order health products, home tests and the medicines that a doctor has prescribed for you, and
follow their delivery.

What Nolu tells you about your protection is worked out from what you log and from published medical
guidance. If you log something wrongly, too late or not at all, the result is wrong too. The app
cannot know about anything that you have not logged, such as an illness, a medicine or a patch that
came loose. Brands also differ in their rules. Where the leaflet in your pack or your doctor says
something other than the app, follow the leaflet or your doctor.

No method of contraception is completely reliable, and Nolu does not make one more reliable. It
helps you to use your method as it is meant to be used. The figures for effectiveness that the app
shows are averages from studies of many people and do not describe your own risk. The status
"Protected" means that your logs match the rules of your method. It is not a guarantee against
pregnancy.

Predictions of periods and fertile days are estimates. Please never use them as contraception. They
are based on your earlier cycles, or on typical values until you have logged enough. Stress,
illness, travel, breastfeeding and hormonal medicines can all move a cycle, and you can become
pregnant on a day that the app does not mark as fertile.

Doctors, pharmacies and laboratories that you meet through Nolu work on their own responsibility. We
bring you together with them, but we do not tell them how to treat you. Each provider must hold the
licence that its country requires and follow the rules of its profession. Your treatment is a matter
between you and the provider. We supply the means to book, to communicate and to pay, and we help
you if something goes wrong with these.

Not every service is offered in every country. The app shows you which ones are there for you. This
depends on the country in your settings, so please keep it correct when you move. Tracking, insights
and the community work everywhere. While you travel, a doctor may be unable to treat you, and we may
be unable to deliver to you.

4. ACCESS TO SERVICES

You may use Nolu if all of the following is true:

• You are old enough to make this agreement by the law of your country, or a parent or guardian
agrees to it for you.

• You are at least 18 years old, if you want to use telehealth, for a consultation or to order a
medicine. Doctor chat, which gives only general answers, is open to younger people, too.

• You use Nolu for yourself and not in the name of somebody else. Each person needs an account of
her own, because logs and medical answers must never be mixed.

• We have not closed an earlier account of yours for breaking these terms. If we have, please write
to us before you register again.

You need a device and an internet connection of your own to use Nolu. What your network charges you
for the connection is not part of our prices. Nolu does not work offline: logs are saved on our
servers, and reminders are sent from there. We may require you to install a newer version of the app
when an older one is no longer safe or no longer works with our servers.

5. REGISTRATION, USER ACCOUNTS, AND USER DATA

To use most of Nolu you need an account. Please give us your true name, date of birth and country,
and keep them up to date. Doctors and pharmacies rely on them. We confirm your email address by
sending you a link. You can sign in with a password or, where the app offers it, with an account at
Google, Facebook or Apple, whose own terms then apply to that sign-in. If your employer enrolled
you, you must replace your temporary password when you first sign in.

Your account is yours alone. Keep your password to yourself, and tell us at once if you believe that
somebody else is using your account. Until you tell us, we have to assume that what is done in it is
done by you. You may not sell, lend or transfer it. If you have lost a device on which you were
signed in, change your password, which signs you out everywhere. We may lock an account for a short
time when we suspect that someone else has access to it.

What you log stays yours. You allow us to store it and to work with it as far as we need to in order
to give you the services. The privacy policy says what we do with it and what we do not. You can
correct or delete most of your logs in the app, and ask us to do it for the others. You can also ask
us for a copy of them. Deleted data cannot be restored, so please keep your own copy of anything
that you may need later, such as a prescription or a receipt.

6. RESPONSIBILITIES AND ACKNOWLEDGEMENT

By using Nolu you agree to the following:

• You are responsible for your own health, and for the decisions that you make about it. This
includes the choice of a contraceptive method and the decision to start, change or stop it.

• You answer the questions of doctors and of the app truthfully and completely. An allergy, a
medicine or a condition that you leave out can make a treatment dangerous for you.

• You read the leaflet that comes with a medicine before you take it, and you follow it. If anything
in it is unclear, you ask a doctor or a pharmacist first.

• You tell us at ${customerCareEmail} if something in Nolu seems wrong to you. That applies in
particular to a status, a reminder or a piece of advice that contradicts your leaflet.

• You do not put off a visit to a doctor because of something that you have read in Nolu. You also
keep up the check-ups and screenings that your doctor recommends.

• You see a doctor if a symptom is severe, is new to you or does not go away. You get emergency help
for chest pain, shortness of breath, a painful swollen leg or a sudden severe headache.

• You check what the app shows about your protection against what you know yourself. When in doubt,
you use condoms until you have had advice.

• You take a pregnancy test or ask a doctor if you think that you may be pregnant, whatever the app
says. You tell the doctor about it before you start a new medicine.

• You know that most methods of contraception do not protect you from infections. Condoms reduce
that risk, and only a test can tell whether you have an infection.

• You keep your device and its time zone set correctly, because reminders depend on them. You also
allow notifications if you want to receive reminders.

7. DESIGNATED REPRESENTATIVE

If you need help with your account, you may name somebody who acts for you, such as a parent, a
partner or a carer. Please tell us in writing who that is. What your representative does in your
account counts as done by you, until you tell us that it should no longer be so. We may ask both of
you for proof of identity. A representative may manage orders and appointments, but may not answer
medical questions or consent to a treatment in your place unless the law gives them that power.

8. RESTRICTIONS ON USE

Nolu works for everyone only if nobody misuses it. You may not:

• use Nolu for anything that is against the law, or help or encourage somebody else to do so;

• pretend to be somebody else, use somebody else's account, or upload an identity document that is
not your own;

• give a doctor false or incomplete answers in order to get a medicine, or obtain the same
prescription from several doctors;

• pass on or sell a medicine that was prescribed for you, or order products in order to resell them;

• insult, threaten, shame or harass members, providers or our staff, or post content that is hateful
or sexually explicit;

• publish private facts about other people, try to find out who is behind a display name, or record
a consultation without the doctor's consent;

• publish advertising, send messages that nobody has asked for, or open extra accounts to collect
discounts or referral rewards;

• give medical advice in the community as if you were a doctor, or promote treatments that you know
to be unsafe;

• try to get into accounts or servers that are not open to you, or bypass a check of your age, your
country or your payment;

• disturb Nolu, for instance by flooding it with requests or by spreading harmful programs;

• collect what other members write, by hand or with a program, in order to use it outside Nolu;

• copy texts and pictures from Nolu in order to publish them as your own; or

• remove or alter notices that say who made something or under which licence it may be used.

9. SALE OF PRODUCTS & SERVICES

You can order products and services through Nolu. An order is an offer from you. The agreement is
made when we accept it, which we do by sending you a confirmation or by sending the goods. Before
you order, you see a summary of the items, the address and the total, and can correct any mistake.
Your orders and their progress are listed in your history in the app. We sell only for personal use
and only while stocks last.

Prices are shown in the currency of your country and contain the taxes that apply there. Delivery is
added where the app says so, before you order. A price may change, but never for an order that we
have already accepted. A discount applies only under the conditions stated with it, cannot be
exchanged for money, and cannot be combined with another one unless we say so.

Pictures of products show as well as possible what you get. Packages can look different from time to
time. What counts is the description, with the name, the strength and the quantity. If a medicine is
out of stock, the pharmacy will not send a different one without asking you and, where a
prescription is needed, your doctor.

Medicines that need a prescription are sold only after a doctor has prescribed them for you through
Nolu. The doctor may decide against it. You then get back what you have paid for the medicine. The
fee for a consultation that has taken place remains due, whatever its outcome. A prescription is
valid for a limited time and quantity. Before a refill we ask whether your health or your other
medicines have changed, and you may need to speak to a doctor or a pharmacist again.

We may limit how much one person can order, and we may refuse an order. We then tell you why, and we
return what you have paid. Reasons can be that a quantity is more than one person can safely use,
that we cannot verify your identity or your age, that we do not deliver to your address, or that we
have good grounds to suspect fraud.

We deliver to the address that you give us. Please make sure that somebody can receive the parcel
there. For some medicines the courier has to see a proof of age. Parcels are plain and do not show
what they contain. If a delivery fails because the address was wrong or nobody was there, we may
charge for a second attempt. The goods are at our risk until they have been handed over to you or to
someone you have named.

The delivery times that we show are estimates. If an order is much later than that, you can cancel
it and get your money back. They count from the moment at which the order has been paid for and,
where needed, approved by a doctor. Please order refills before your pack runs out. If you need a
medicine by a certain time, as with emergency contraception, do not wait for a late delivery: go to
a clinic or a pharmacy.

Please check your order when it arrives. If something is missing, damaged or wrong, write to us
within 7 days and send us a picture. We replace it or return your money. Compare the name and the
strength on the label with your prescription, and check the expiry date. Do not take a medicine
whose seal is broken or that is not the one you expected. Keep it until you hear from us, because
the pharmacy may need to collect it.

For safety, medicines and opened health products cannot be returned unless something is wrong with
them. This does not limit the rights that the law gives you as a buyer. Other products can be
returned unopened within 14 days of delivery; please write to us first. Take medicines that you no
longer need to a pharmacy for disposal, and keep all medicines out of the reach of children.

You can cancel an appointment until the time that is shown with it, and you get your money back.
After that time the doctor has kept it free for you, and the price stays due. Please be reachable at
the booked time, in a place where you can speak privately. If the doctor has to cancel, or the
consultation cannot take place because of a fault on our side, you can choose between a new
appointment and a refund.

Credits for messages to doctors are valid until the date that is shown with them. If no doctor
answers you in the promised time, you get the credit back. The app shows your balance, and what a
package costs and contains, before you buy. Credits belong to your account and cannot be transferred
or exchanged for money. Doctor chat is for general questions that can wait; it is not monitored
around the clock.

10. FREE TO USE PRODUCTS AND SERVICES

Tracking, reminders, insights and the community cost you nothing. We may change or end free
services, or ask for money for them in the future. We never do so without telling you first, and you
can always take what you have logged with you. A free service never turns into a paid one unless you
agree to the price. Benefits that your employer pays for, and those of a student or referral
programme, last only while you qualify for them.

11. ERRORS, INACCURACIES AND OMISSIONS

Now and then a text, a price or a picture in Nolu may be wrong, out of date or incomplete. We
correct such errors when we find them, and we are glad if you tell us about them. The same goes for
the availability of a product, the free times of a doctor and the delivery times that we show. We
may correct such details without notice. If an error could affect your health, we will tell the
members who are affected as soon as we know of it.

If a price was wrong when you ordered, we ask you whether you still want the product at the right
one. If you do not, we cancel the order and return your money. If the right price is lower than the
one you paid, we refund the difference without being asked. We are not bound by a price that you
could easily have recognised as a mistake.

12. LICENSE AND USE

We allow you to use Nolu for yourself, on as many devices of your own as you like. This permission
is not exclusive, cannot be passed on, and ends when your account ends. Where parts of Nolu come
with an open licence, you have the rights that this licence gives you, whatever these terms say. It
covers personal use only; using Nolu for a business needs our written agreement. If you installed
the app from an app store, the rules of that store apply as well. The store is not a party to these
terms and is not responsible for the app or for its support.

13. ACCURACY, COMPLETENESS AND TIMELINESS OF INFORMATION

We take care that what you read in Nolu is right, and we base it on published medical guidance.
Medicine changes, though, and a general text cannot know your own case. Please do not make a
decision about your health on the strength of such a text alone. Guidance also differs between
countries, and a brand that we name may not be sold in yours or may have a different composition
there. A text has been reviewed by a doctor only where the app says so.

Older texts may stay in Nolu for reference. We may change any text at any time, but we do not
promise to keep every one of them up to date. Posts in the community and answers from doctors
reflect what was known, and what the writer had been told, on the day on which they were written. An
answer that was given to another member may not be right for you.

14. ACCURACY OF BILLING AND ACCOUNT INFORMATION

Please give us a billing address, a delivery address and payment details that are right and up to
date, so that your orders reach you and we can write to you about them. Check them before each
order, especially after a move. A change in your profile does not change an order that you have
already placed; please write to us at once if such an order has to go to another address.

You may pay only with a card or an account that is yours, or whose owner has agreed. Your bank may
ask you to confirm a payment, and we may send a one-time code to your phone. Never give such a code
to anyone. Keep in mind that whoever receives the card statement can see that a payment was made to
us.

If a payment fails, we tell you. We send an order only when it has been paid for. An appointment
that has not been paid for may be released for other patients. If you think that you have been
charged wrongly or twice, please write to us first: we can usually settle it faster than your bank
can.

15. DISCLAIMER; LIMITED HEALTH CARE SERVICES

Nolu does not replace a doctor whom you see in person. The app itself does not examine you, does not
find out what illness you have and does not treat you. Using the app does not by itself make you the
patient of any doctor. That relationship begins only when a doctor accepts your request for a
consultation. We recommend that you also have a regular doctor, and that you tell her about any
treatment that you get through Nolu.

What you read in Nolu is general information. This applies to insights, plans, tips, reminders and
everything that the app works out from your logs. It is meant to help you to understand your body
and to prepare for a talk with a professional. The app's warnings about medicines cover only those
that it knows, so the absence of a warning does not mean that a combination is safe.

What other members write in the community is their own opinion. We do not check whether it is right,
and it is not medical advice, even if it sounds like it. A treatment that helped one person can harm
another. A doctor who answers in the community gives general information, without knowing your
history. If you see a post that could put someone in danger, please report it from the post's menu.

Doctors whom you meet through Nolu can help you only with the conditions that the app names. For
anything else, please see a doctor near you. They do not provide emergency care, care during
pregnancy or childbirth, or any treatment that needs a physical examination or a procedure, such as
fitting or removing an IUD or an implant. They can tell you where to get these.

A remote doctor knows only what you tell and show her. She may decide that you have to be seen in
person, and may then decline to advise you or to prescribe anything. She may also ask you for a
recent blood pressure reading, a photo or a test result before she decides. Such a decision is made
for your safety, and we cannot overrule it. You are always free to ask another doctor for a second
opinion.

We do not promise that a doctor will prescribe a certain medicine, or that a treatment will work.
Every medicine can have side effects, and no test is always right. A test taken too soon after sex
can miss a pregnancy or an infection. Please follow the instructions that come with a test, and
discuss its result with a doctor.

We do not recommend a certain doctor, pharmacy, product or test. That something can be found in Nolu
does not mean that it is right for you. We earn money when you order through Nolu, but you never
have to. You may ask the doctor for your prescription and take it to a pharmacy of your own choice,
where the law of your country allows that.

If your condition gets worse, or if a medicine does not agree with you, see a doctor or go to a
hospital at once. Do not wait for an answer in Nolu. Take the pack of your medicine with you, and
say what you have taken and when. Afterwards, please tell the doctor who prescribed it, so that your
record is complete and the side effect can be reported to the health authority.

16. TELEHEALTH CONSENT

A remote consultation means that a doctor advises and treats you without meeting you. Doctor chat is
not one, and asks for a consent of its own. By asking for a consultation you agree to the following:

• You know what such a consultation can do and what it cannot. The doctor is not able to touch or
examine you, and the connection can fail. If it does, the doctor will try to reach you again, or we
will offer you a new appointment.

• You know that you can stop at any time and see a doctor in person, and that this has no effect on
your right to later care. You may ask about the benefits, risks and alternatives of any treatment
before you agree to it.

• You agree that the doctor sees what you have answered and logged, as far as she needs it, and that
she keeps notes as the law tells her to. You also agree that she passes your prescription to the
pharmacy that prepares it.

• You know that what you say stays between you and the doctor, except where the law demands
something else. The law may, for example, require certain infections to be reported to the health
authority.

17. PAYMENT

You pay with one of the ways that the app shows you. A payment service takes the money for us; we
never see the number of your card. By paying you also accept the rules of that service. Depending on
your country, you pay in the app or on a checkout page that the app opens. Payment is due when you
order. Your bank may add fees of its own, for instance for another currency, which we do not control
and cannot refund.

If we owe you money, we return it in the way in which you have paid. Depending on your bank, it can
take up to 14 days until it is back in your account. If a discount covered part of the price, we
refund the part that you paid. We do not bill health insurers. You can ask us for a receipt, but
whether your insurer or your employer reimburses you is a matter between you and them.

18. PRIVACY

The privacy policy tells you what we learn about you, what we use it for and who else sees it. It
belongs to these terms, and you find it in the app wherever you find these. It also explains how
long we keep your data and how you can see, correct or delete it. Please respect the privacy of
other members in the same way: what they share in the community is meant for the community, and
should not be passed on.

19. INTELLECTUAL PROPERTY

The name Nolu, its logo, its texts, its pictures and its design belong to the operator of Nolu or to
those who have allowed us to use them. Please ask us before you use them outside the app. You may
save or print an article for your own use or to show it to your doctor. The names of medicines and
of other companies belong to their owners. We use them only to say which product is meant, and this
does not imply that their owners endorse Nolu.

If you tell us an idea for making Nolu better, we may use it without paying for it. You may go on
using it too. Please do not send us anything that you regard as confidential or that belongs to
somebody else. We will not publish your feedback with your name, or use it in advertising, unless
you have agreed to that.

20. LINKS TO THIRD-PARTY HYPERLINKS AND WEBSITES

Nolu contains links to websites that others run. We put them there because we think that they are
useful, but we have no influence on what these sites show or do. Members may post links too, and we
do not check those in advance. Some outside pages open inside the app and can look like a part of
it. Please tell us if a link leads to something harmful or misleading, and we will remove it.

When you follow such a link, the terms and the privacy policy of that site apply. Please read them
before you buy something there or tell them anything about yourself. A purchase from another shop or
marketplace is an agreement between you and that seller alone, even if you found the product through
Nolu. Questions about its delivery, its quality or a refund have to go to the seller.

21. USER COMMENTS, FEEDBACK AND OTHER SUBMISSIONS

What you write in the community stays yours. You allow us to store it there, to show it to the other
members and to translate it for them. This permission ends when you delete what you have written,
except for what others have quoted from it. We do not pay for posts, and we do not use them outside
Nolu without asking you. Your display name hides your real name, but what you write may still let
others recognise you, so please think before you share details of your life.

You are responsible for what you write. It must be your own, it must not break the law or the
community guidelines, and it must not hurt the rights of others. Say so if you are paid to mention a
product or have another interest in it. You can edit the text of your topics, edit or delete your
comments, hide topics that you do not want to see, and block members whom you do not want to hear
from.

We may remove what breaks these rules. If you believe that we have removed something wrongly, or
that something should be removed, please tell us. A person will look at it. We do not read posts
before they appear, and we cannot promise to find every breach by ourselves. We do not tell a member
who reported her. If a post suggests that somebody's life is in danger, we may inform the emergency
services.

22. DISCLAIMER OF WARRANTIES

WE GIVE YOU NOLU AS IT IS AND AS IT IS AVAILABLE. AS FAR AS THE LAW ALLOWS, WE MAKE NO PROMISES
ABOUT IT BEYOND THOSE THAT ARE WRITTEN IN THESE TERMS. IN PARTICULAR, WE DO NOT PROMISE THAT IT IS
FIT FOR A PURPOSE THAT THESE TERMS DO NOT NAME. THE GUARANTEES THAT THE LAW GIVES YOU FOR GOODS AND
SERVICES THAT YOU PAY FOR ARE NOT AFFECTED.

WE DO NOT PROMISE THAT NOLU IS ALWAYS THERE, THAT IT IS FREE OF ERRORS, OR THAT EVERY REMINDER
REACHES YOU IN TIME. DO NOT RELY ON A REMINDER ALONE. REMINDERS DEPEND ON YOUR DEVICE, ITS BATTERY
SETTINGS, YOUR NETWORK AND THE SERVICES OF OTHER COMPANIES, NONE OF WHICH WE CONTROL.

WE DO NOT PROMISE THAT WHAT NOLU SAYS ABOUT YOUR PROTECTION, YOUR PERIODS OR YOUR FERTILE DAYS IS
RIGHT IN YOUR CASE. NOLU IS NOT A MEDICAL DEVICE AND IS NOT A METHOD OF CONTRACEPTION. IT IS NOT
MEANT TO DIAGNOSE, TREAT OR PREVENT ANY DISEASE.

23. LIMITATION OF LIABILITY

AS FAR AS THE LAW ALLOWS, WE ARE NOT LIABLE FOR HARM THAT COMES FROM USING NOLU OR FROM NOT BEING
ABLE TO USE IT. WHERE WE ARE LIABLE, WE PAY AT MOST WHAT YOU HAVE PAID TO US IN THE TWELVE MONTHS
BEFORE. WE ARE NOT LIABLE FOR LOSSES THAT COULD NOT REASONABLY HAVE BEEN FORESEEN, FOR THE
CONSEQUENCES OF WRONG INFORMATION THAT YOU GAVE, OR FOR EVENTS BEYOND OUR CONTROL. PROVIDERS ARE
THEMSELVES RESPONSIBLE FOR THE CARE THAT THEY GIVE.

NOTHING IN THESE TERMS LIMITS OUR LIABILITY FOR DEATH OR INJURY THAT WE CAUSE BY NEGLIGENCE, FOR
FRAUD, OR FOR ANYTHING ELSE FOR WHICH THE LAW DOES NOT ALLOW A LIMIT. SOME COUNTRIES DO NOT ALLOW
SOME OF THE LIMITS ABOVE. IF YOU LIVE IN ONE OF THEM, THOSE LIMITS APPLY TO YOU ONLY AS FAR AS ITS
LAW PERMITS.

24. INDEMNIFICATION

If somebody makes a claim against us because you have broken these terms or the law, you pay what
that costs us, as far as it is your fault. We tell you about such a claim at once and give you the
chance to answer it. This covers reasonable legal costs and any compensation that a court awards. We
will not settle such a claim at your expense without your consent, and we will keep the costs as low
as we reasonably can. You owe nothing for a claim that results from our own fault.

25. MODIFICATIONS TO THE PLATFORM

We keep developing Nolu. Services may be added, changed or taken away. If we end a service for which
you have paid, you get back the part of the price that you have not yet used. If we end Nolu as a
whole, we tell you at least 60 days before, so that you can take what you have logged with you. The
app may download small updates by itself. Nolu may be unavailable for a short time during
maintenance, which we announce beforehand where we can.

26. SUSPENSION AND TERMINATION RIGHTS

You can stop using Nolu at any time and delete your account in the settings of the app. Orders that
you have already made are still carried out, unless you cancel them. Removing the app from your
phone does not delete your account. Deleting the account cannot be undone, and your logs,
conversations and unused message credits are lost with it. If you want a copy of your data, please
ask us for it first.

We can lock or close your account if you break these terms badly or more than once, or if the law
obliges us to. Except in urgent cases we warn you first, and we tell you the reason. Where a smaller
step is enough, such as removing a post or suspending your access to the community, we take that
instead. You can object by writing to us, and a person who was not involved will review the
decision.

When your account ends, the sections of these terms that are meant to last continue to apply, such
as those on liability and on disputes. Amounts that either of us owes the other remain due. If your
employment or your employer's membership ends, the benefits of Nolu for Work end with it. Your data
is never handed over to your employer.

27. GOVERNING LAW; DISPUTE RESOLUTION; ARBITRATION; CLASS ACTION WAIVER

PLEASE READ THIS SECTION CAREFULLY. IT SAYS HOW A DISPUTE BETWEEN YOU AND US IS SETTLED. IT DOES NOT
TAKE AWAY ANY RIGHT THAT THE LAW OF YOUR COUNTRY GIVES YOU AS A CONSUMER.

Governing Law. The law of Singapore applies to these terms. If you live in another country, the
rules that protect consumers there apply to you as well. The care that a provider gives you is
governed by the law of the country in which that provider is licensed. You can always bring a
complaint about a provider to the medical or pharmacy council of that country.

Arbitration Agreement. If you are not satisfied with us, please write to us first, so that we can
try to find an answer together. If we have not found one after 60 days, either side can bring the
dispute before an arbitrator in place of a court. You can still go to the court for small claims in
your country. Please describe what happened and what you would like us to do. Either side may also
ask a court for urgent protection, for instance to stop the disclosure of private information,
without waiting for the 60 days to pass.

NO CLASS ARBITRATIONS, CLASS ACTIONS, OR REPRESENTATIVE ACTIONS. AS FAR AS THE LAW ALLOWS, EACH
DISPUTE IS SETTLED BETWEEN YOU AND US ALONE, AND NOT TOGETHER WITH THE DISPUTES OF OTHERS. THIS DOES
NOT PREVENT YOU FROM COMPLAINING TO A CONSUMER OR DATA PROTECTION AUTHORITY, OR THAT AUTHORITY FROM
ACTING ON YOUR BEHALF.

Arbitration Rules. The arbitration takes place at the arbitration centre in Singapore that the
operator of Nolu names here, in English and by the rules that this centre has on the day on which it
begins. They can be read at https://arbitration.example.com/rules. One independent arbitrator
decides, and gives reasons in writing. You may take part by video or in writing and do not have to
travel. The proceedings are confidential. We pay the centre's fees, unless the arbitrator finds that
your claim was brought in bad faith.

28. MISCELLANEOUS

These terms and the rules that they name are the whole agreement between you and us about Nolu. They
replace anything that was said or written about it before. Headings only help you to find your way
and do not change the meaning. If a translation differs from the English text, the English text
applies. Nobody but you and us has rights under this agreement.

If a part of these terms turns out to be invalid, the rest still applies. If we do not insist on one
of our rights at once, we do not lose it. The same applies to your rights. Neither of us is in
breach of these terms because of a delay that is caused by events beyond reasonable control, such as
a natural disaster, an order of the authorities or the failure of a public network.

You may not pass your rights from these terms on to somebody else without asking us. We may pass
ours on to whoever takes over Nolu, and we tell you when we do. Such a transfer does not reduce your
rights, and you can delete your account if you do not agree with it. We send notices to the email
address of your account, so please make sure that you can still read the mail that arrives there.

29. COPYRIGHT INFRINGEMENT CLAIMS

If you believe that something in Nolu uses a work of yours without permission, please write to
${customerCareEmail}. We remove content that infringes a copyright, tell the member who posted
it and give her the chance to reply. We close the accounts of members who infringe repeatedly. A
notice that you know to be false can make you liable for the harm that it causes. So that we can act
on your notice, please tell us:

• which work it is about, with a copy of the original or the address at which it is published;

• where in Nolu you have found it, for instance the group, the title of the topic and the date of
the post;

• your full name, and a postal address, phone number and email address at which we can reach you;

• that you believe in good faith that its use has not been allowed;

• that what you say is true, and that the work is yours or that you act for its owner; and

• your signature, which can be a typed one.

30. CONTACT INFORMATION

If you have a question about these terms, please write to the operator of Nolu at
${customerCareEmail}. You can also use the Help Centre in your profile. Please do not send
medical questions to this address, because our support team cannot answer them. In an emergency,
call your local emergency number.
`;
