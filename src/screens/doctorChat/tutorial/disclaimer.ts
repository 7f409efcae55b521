/** Sample text for the operator to replace, in the format of `LegalText`. */
export const disclaimer = `
**Disclaimer (Doctor Chats)**

Doctor Chats let you put a short question to a doctor in writing. A chat is not a consultation: it
gives you no diagnosis, no prescription and no medical certificate, and it is not for emergencies.

Nolu does not replace a doctor whom you see in person. The app itself does not examine you, does not
find out what illness you have and does not treat you.

Nothing that you read in Nolu, Doctor Chats included, replaces professional medical advice. Do not
put off seeing a doctor because of an answer in a chat.

What other members write in the community is their own opinion. It is not medical advice, even if it
sounds like it.

Doctors who answer in a chat can help you only with general questions about the conditions that the
app names. For anything else, please see a doctor near you.

A doctor in a chat knows only what you write to her. She may decide that you have to be seen in
person, and may then decline to advise you.

We do not promise that an answer will solve your problem, or that a treatment will work.

We do not recommend a certain doctor, pharmacy, product or test. That something is named in a chat
does not mean that it is right for you.

If your condition gets worse, or if a medicine does not agree with you, see a doctor or go to a
hospital at once. Do not wait for an answer in a chat.

**Telehealth Consent**

In a chat, you and a doctor write to each other without meeting. By starting one you agree to the
following:

• You know what a chat can do and what it cannot. The doctor is not able to examine you, and a
message can be delayed.

• You know that you can stop at any time and see a doctor in person, and that this has no effect on
your right to later care.

• You agree that the doctor sees what you have written, and that she keeps notes as the law tells
her to.

What you write stays between you and the doctor, except where the law demands something else.
`;
