import { picturePath, portraitPath } from '../media/picturePath';
import type { Staff } from './tables';

/** Far above any account's id, by which the app tells her own messages from the others. */
const FIRST_ID = 9_000_000;

export const staffMember = (number: number, name: string, title: string): Staff => ({
  id: FIRST_ID + number,
  name,
  title,
  picture: portraitPath(`${name} ${title}`),
});

export const AUTOMATIC_SENDER: Staff = {
  id: FIRST_ID,
  name: 'Nolu (automatic reply)',
  picture: picturePath('square', ['ph:chat-circle-dots', 'jade']),
};

export const DR_RAHMAN = staffMember(1, 'Dr Farah Rahman', 'Family physician');
export const DR_KOH = staffMember(2, 'Dr Elaine Koh', 'Women’s health doctor');
