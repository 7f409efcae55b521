/** Sample text for the operator to replace, in the format of `LegalText`. */
export const privacyPolicy = `
THIS IS AN EXAMPLE THAT COMES WITH NOLU. WHOEVER OPERATES NOLU FOR OTHER PEOPLE REPLACES IT WITH A
POLICY OF THEIR OWN AND HAS THAT CHECKED BY A LAWYER.

PLEASE READ THIS POLICY BEFORE YOU USE NOLU. IT EXPLAINS WHAT PERSONAL DATA WE COLLECT, WHY WE USE
IT, WHO ELSE RECEIVES IT AND WHAT YOUR CHOICES ARE. MUCH OF THAT DATA IS ABOUT YOUR HEALTH. IF YOU
DO NOT AGREE WITH THIS POLICY, PLEASE DO NOT USE NOLU.

1. WHO WE ARE AND WHAT THIS POLICY COVERS

In this policy "we" means the operator of Nolu: whoever runs the servers that your app connects to.
We decide how your personal data is used and are responsible for it. "Nolu" means the app on your
phone or in your browser, and the services that you reach through it: tracking, reminders, insights,
the community, online consultations, doctor chat, the shop and Nolu for Work. "Personal data" means
any information that identifies you, alone or together with other information that we have.

This policy covers all personal data that we receive through Nolu, whether you enter it yourself,
your device sends it or someone else gives it to us. It does not cover other people's websites and
apps, even where Nolu links to them. It also does not cover the records that a doctor, pharmacy or
laboratory keeps under its own legal duties. They have policies of their own, and we ask you to read
those too.

2. WHAT WE COLLECT

**What you tell us about yourself**

We need your name, email address, date of birth and country to open an account. The rest is optional
until you use a service that depends on it, and the app tells you when that is the case. If you sign
in with Google, Facebook or Apple, we receive your name and email address from them. If your
employer enrols you in Nolu for Work, we receive them from your employer. If you join the student
programme or follow a friend's referral link, we also record that, so that the right offer can be
applied to your account.

• Your first and last name, and the name by which you prefer to be called. The community uses a
separate display name, which you choose.

• Your email address. You sign in with it, and we send a link to it to confirm that it is yours.

• Your date of birth and your country, because some services are offered only to adults and only in
certain countries.

• Your phone number and your billing and delivery addresses, if you order something, book an
appointment or confirm a payment with a one-time code.

• The type and number of your identity document and a photo of it, where a doctor or a pharmacy has
to verify who you are.

• Your password. We store it only as a hash, so nobody can read it, including our own staff.

**What you tell us about your health**

Health data is what Nolu is for, and it is the most private information that you give us. You decide
what you log. You can correct or delete most logs in the app; for the others, such as a benefit,
please write to us. From your logs we calculate further health data, such as your protection status,
your average cycle length and the likely dates of your next period. We treat these results with the
same care as the logs themselves. We do not buy health data about you, and we do not read it from
other apps or from devices that you wear.

• The contraceptive method that you use, its usage pattern, the date on which you started it and
your usual time of day.

• Each pill, patch, ring, injection or device that you log as taken, changed or missed, and your
answers to a check-in about days without a log.

• The dates, length and flow of your periods, and any corrections that you make to a past cycle.

• The symptoms and benefits that you notice, with the day on which you noticed them.

• The medicines that you log. We ask for them because some medicines make hormonal contraception
less effective.

• Your weight, sleep and water intake, and the height, blood type, gender and drug allergies in your
profile, if you enter them.

• Notes that you add to a log in your own words, and the topics on which you would like insights.

• Your answers to the medical questionnaires that a doctor needs before a consultation, a test or a
prescription, including your medical history.

**What you do with others in Nolu**

Some parts of Nolu exist so that you can talk to other people, and what you write there reaches
them. Other members can read and copy your community posts, so please leave out anything by which
you would not want to be recognised. If you mention another person, share no more about them than
you need to. A conversation with a doctor is private: it is never shown in the community, and it is
not linked to your display name.

• The topics and comments that you post in the community, the groups that you join, and the posts
and members that you like, hide or block.

• The messages that you exchange with a doctor or with your employer's care team, and the times at
which they were sent and read.

• The appointments that you book, with their date, their subject and the doctor or clinic that you
chose.

• The products and message credits that you buy, and whether they have been paid for. Your full card
number goes to the payment service and never to us.

• The reports, survey answers and feedback that you send us, including any photo that you attach,
and your conversations with our support team.

**What your device tells us**

When the app connects to our servers, it sends some technical information. We need it to make the
app work and to find out why it sometimes does not. The app does not read your contacts or your
precise location. It opens your camera or your photo library only when you choose to add a photo,
and it receives only the photo that you pick. In a browser, the app uses local storage to keep you
signed in and to remember your preferences. It uses no advertising cookies.

• The type of device, and its language, country and time zone. Your time zone decides which day a
log belongs to.

• The version of the app, so that we can tell you when an update is needed.

• The IP address of your internet connection, from which we estimate the country that you are in.

• A token that identifies your device to the notification service, if you allow notifications.

• Which screens you open, which buttons and notifications you press, and which errors occur. Error
reports carry an account number in place of your name, and never what you logged.

3. WHY WE MAY USE IT

We use your health data only with your consent. The app asks for it before you set up tracking, and
again before you join telehealth. You can withdraw your consent at any time, by deleting your
account or by writing to us. We then stop using your health data and can no longer provide the
services that depend on it. Withdrawing your consent does not affect the lawfulness of what we did
before. You can stop our news and offers without withdrawing the rest of your consent.

We use your other personal data for one of three reasons: we need it to provide a service that you
asked for, the law requires it, or we have a legitimate interest that your own interests do not
outweigh, such as keeping strangers out of your account. Your protection status and your predictions
are calculated automatically. They are information for you; whether you get a prescription is always
decided by a doctor.

4. WHAT WE USE IT FOR

We use personal data for the purposes in this list and for no others. If we ever want to use your
data for something new, we will explain it and ask you first. We never use your health data to set a
price for you, and we do not make it available for decisions about your insurance, your credit or
your employment.

• To open your account, to confirm your email address, and to check that it is you who signs in.

• To show you whether your method currently protects you, and what to do next if it may not.

• To estimate the dates of your next period and of your fertile days from your past cycles.

• To remind you of a pill, a patch, a ring or your next pack, as you have chosen in your
notification settings.

• To warn you when a medicine that you log can make your contraceptive method less effective.

• To show you your own history as a calendar, as lists and as charts, on every device on which you
sign in.

• To choose the articles, tips and action plans that fit what you track and the topics that interest
you.

• To let a doctor verify your identity, read your questionnaire, advise you and decide whether a
treatment is safe for you.

• To have a pharmacy or a laboratory prepare what you ordered, to have it delivered, and to show you
its progress.

• To take payments, to keep count of your message credits, to apply discounts and rewards, and to
make refunds.

• To show your community posts to other members, and to tell you when someone replies to you or
mentions you.

• To review reported posts, and to remove content and accounts that break the community guidelines.

• To answer your questions and to follow up on the problems that you report to our support team.

• To send you news and offers. You can switch these off at any time without losing access to any
service.

• To find and fix errors, and to detect fraud, misuse and attempts to break into an account.

• To measure how the parts of Nolu are used, so that we know which ones to improve.

• To meet our legal duties, such as keeping accounts, and to establish or defend a legal claim.

5. WHO ELSE SEES IT

We do not sell your personal data, and we do not give it to advertisers. We share it only for the
purposes above. Some of those who receive it depend on the services that you use: if you only track
your cycle, no doctor, pharmacy or courier hears of you. The services for campaigns, analytics,
error reports and live chat receive data as soon as you open the app, and learn who you are when you
sign in. The possible recipients are:

• Doctors and care teams whom you consult or write to. They receive your questionnaire and your
messages, and are bound by medical confidentiality. If you consult them by video, a video service
carries the call.

• Pharmacies that prepare your medicine. They receive your prescription, your allergies and the
details that they need to identify you.

• Laboratories that examine a test that you ordered. They receive your sample and return the result
to your doctor.

• Couriers, who receive your name, your phone number and your delivery address, but not what the
parcel contains.

• Payment services, which receive your card details and the amount, take the payment and make any
refund.

• Hosting companies that run our servers, pass on live updates such as new messages, and store our
backups. They may not use the data for anything of their own.

• The service that delivers notifications to your device. It receives your device's token and the
text of each notification.

• The service that sends our emails and campaigns. It receives your name, email address, date of
birth, gender and country, your device's token, and whether you are a student or come through an
employer. It also learns when you sign in and when you use parts of Nolu such as insights,
telehealth or doctor chat.

• The analytics service, which belongs to Google. It receives the screens and features that you use,
the kinds of activity that you log, such as emergency contraception, the trackers, action plans,
products, groups and topics that you choose, and the text of notifications that you open. With all
of this it receives your account number, name, email address, age, gender, country and contraceptive
method.

• The service that collects error reports. It receives your account number, the names of the screens
that you have opened, and technical details of the error and of your device.

• The live chat service through which our support team talks to you. It receives your name, email
address and phone number each time you sign in, and the messages that you write there.

• Other members of the community, who see your display name and your posts. They never see your
logs, your orders or your email address.

• Google, Facebook or Apple, if you sign in with their account. Through the sign-in they learn that
you use Nolu, but nothing that you log; what Google receives for analytics is listed above. On an
iPhone, the app also contacts Facebook when it starts, even if you sign in without it. On phones,
Google or Apple draws the maps of clinics, and learns which place you look at.

• Your employer, if your account comes through one. It learns how many of its people use Nolu, but
never what you log, ask or book.

• Courts and authorities, when the law obliges us. We check each request, disclose no more than we
must, and tell you about it if we are allowed to.

• A company that takes over Nolu from us. We would tell you beforehand, and this policy would
continue to apply to your data.

Service providers who work on our behalf are bound by a written contract. It requires them to follow
our instructions, to protect your data, to report any incident to us without delay and to delete the
data when their work ends. Doctors, pharmacies and laboratories are also responsible for your data
in their own right, under the rules of their professions. You can ask us for a current list of our
providers. Apart from this, we share your data only when you ask us to, for example to send a record
to your regular doctor.

6. WHERE WE KEEP IT, AND FOR HOW LONG

Our servers and our service providers may be in a country other than yours, where different laws
apply. Before we transfer personal data abroad, we make sure by contract that it is protected there
at least as well as this policy and the law of your country require. Your device itself keeps very
little: your sign-in with your profile, your usual reminder time, a few preferences, pictures that
Nolu has shown and, in a browser, what you have typed but not sent. Signing out removes the sign-in,
the profile and what you have typed, and in a browser the reminder time, too.

We keep your data for as long as you have an account. A photo that you upload but never send is
deleted after about a day, and an identity photo that you replace is deleted unless it belongs to a
questionnaire that you sent. When you delete your account in the settings, your profile, logs,
messages, photos and community posts are deleted at once and cannot be restored. Only the following
can remain:

• Records that a doctor or a pharmacy must keep by law, such as the notes of a consultation or a
prescription.

• Receipts and other records of payments, for as long as tax law requires us to keep them.

• Copies in our backups and at our service providers, which are deleted within 30 days.

7. HOW WE PROTECT IT

Data is encrypted on its way between your app and our servers. On a phone, your sign-in is kept in
the system's secure storage, and the app covers its screen while you switch between apps, except on
Android 12 and earlier. Only those of our staff who need access for their work have it, and they are
bound to confidentiality. We review that access regularly and withdraw it when it is no longer
needed. Photos are stored under long random names, so that their addresses cannot be guessed. Links
for confirming your email address or resetting your password expire after two days.

You can help to protect your account. Choose a password that you use nowhere else, lock your phone,
and sign out on devices that others use too. Changing your password signs you out everywhere.
Reminders can appear on your lock screen, so hide their previews in your phone's settings if others
can see it. If you use Nolu in a browser, anyone who can open that browser can open your account
while you are signed in.

No protection is perfect. If your data is ever lost or disclosed without permission, we will inform
you and the responsible authority as soon as we can. We will tell you what happened, which data was
affected, what we have done and what you can do. We never ask for your password by email, by phone
or in a chat; please report any such message to us.

8. YOUNG PEOPLE

IF YOU ARE TOO YOUNG TO AGREE TO THIS POLICY UNDER THE LAW OF YOUR COUNTRY, PLEASE USE NOLU ONLY
WITH THE CONSENT OF A PARENT OR GUARDIAN.

Telehealth, with its consultations and prescriptions, is for people aged 18 and over. In Singapore,
the app checks the date of birth that you enter, and a doctor may compare it with your identity
document. Doctor chat, which gives only general answers, has no such check.

If you believe that a child has given us personal data without the consent that the law requires,
please write to us. We will look into it and delete the account and its data. We do not disclose
what an account contains to a parent or guardian unless the law obliges us to.

9. YOUR RIGHTS

You have the right to know what personal data we hold about you. Most of it is in the app: your
details are under My Info, and your logs and orders are under Activity History. You can also ask us
for a copy of everything, in a common file format that you can take to another service, and for an
account of who has received your data in the past year. If a record also contains another person's
data, such as a reply to one of your posts, we may leave that part out.

You can ask us to correct data that is wrong, to delete data that we no longer need, or to stop
using it for a certain purpose. You can withdraw each consent separately. If that means that we can
no longer provide a service, we will tell you before we act. To delete everything, open your
profile, choose Settings and then Delete Account. Removing the app from your phone does not delete
your account or the data on our servers. A doctor's notes cannot be rewritten, but you can have your
own statement added to them.

You can switch off notifications and emails under Notifications in your profile, and notifications
from the community in its own settings. You can withdraw the app's access to notifications, the
camera and your photos in your phone's settings. Messages that your account depends on, such as a
link to reset your password or the confirmation of an order, are still sent.

We answer requests within 30 days and free of charge, and you will not be treated differently for
making one. To protect your data, we may first ask you to show that the account is yours. If we
cannot do what you ask, we will give you the reason. If you are not satisfied with our answer, you
can complain to the data protection authority of your country.

10. CHANGES TO THIS POLICY

We update this policy when Nolu gains a service, when we change a provider or when the law changes.
The current version is always the one shown in the app, under Settings in your profile. If a change
affects you, we will tell you in the app or by email before it takes effect, so that you have time
to object or to delete your account.

If a change concerns how we use your health data or who receives it, we will ask for your consent
again. Until you give it, the earlier policy continues to apply to you. You can ask us for a copy of
any earlier version.

11. HOW TO REACH US

If you have a question about this policy, or want to exercise one of your rights, please write to
the operator of Nolu at privacy@nolu.example.com. Write from the email address of your account if
you can, and leave out health details that we do not need in order to answer. The person responsible
for data protection reads this mail. For help with the app itself, the Help Centre in your profile
is quicker.
`;
