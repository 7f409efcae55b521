import { chooseIdType } from './chooseIdType';

const id = (photoIDType: string, number: string, photo: string) => ({ photoIDType, number, photo });
const NONE = id('', '', '');
const UNTYPED = id('', 'K1', 'saved.png');
const NRIC = id('NRIC', 'S1', 'saved.png');
const PASSPORT = id('Passport', 'K1', 'saved.png');

test.each([
  ['the first type, after its number and photo', NONE, id('', 'K2', 'new.png'), 'K2', 'new.png'],
  ['the first type, for a saved number and photo', UNTYPED, UNTYPED, 'K1', 'saved.png'],
  ['another type, when none is saved', NONE, id('NRIC', 'S2', 'new.png'), '', 'new.png'],
  ['another type than the saved one', NRIC, NRIC, '', ''],
  ['another type, after its photo', NRIC, { ...NRIC, photo: 'new.png' }, '', 'new.png'],
  ['the saved type, after another', PASSPORT, id('NRIC', 'S2', 'new.png'), 'K1', 'saved.png'],
  ['the saved type, after none', PASSPORT, NONE, 'K1', 'saved.png'],
])('%s', (_, saved, form, number, photo) => {
  const chosen = chooseIdType('Passport', form, saved, 'number', 'photo');
  expect(chosen).toEqual(id('Passport', number, photo));
});
