import { at, MONDAY, usageOf } from './fixtures';
import { MEDICINES, medicineNamesIn, searchMedicines } from './medicines';
import type { MethodKey } from './methods';
import { assessProtection, toProtectionStatus } from './protection';

/** Her status some days after she typed this, after a week or more on the method. */
function statusWith(line: string, method: MethodKey = 'THE_PILL', days = 1) {
  const usage = usageOf(method, { at: at(days, 7), start: MONDAY - 9 });
  const taken = medicineNamesIn(line).map((name) => ({ at: at(0), name }));
  return toProtectionStatus(assessProtection(usage, taken, at(days, 7.5)).verdict, method);
}

const labelWith = (line: string) => statusWith(line).status?.label;

test.each([
  [
    'Protected',
    [
      'Lexapro 10mg',
      'Arcoxia',
      'Kremil-S',
      'PROZAC',
      'ibuprofens',
      'Flagyl tablets',
      'antihistamine',
      'Panadol Cold & Flu',
      'Calcium + D3',
      'Vitamin C and zinc',
      'Ozempic 0.5 mg',
      'Gaviscon',
      'Fluimucil 600',
      'Ceelin plus',
      'HPV, flu and COVID vaccine',
      'HPV vaccine, second dose',
      'Amoxicillin, third dose today',
      'paracetemol',
      'Amoxicillin + Clavulanic Acid',
      // Each is one or two letters away from a medicine that is not harmless.
      'Ritalin',
      'Paxil',
      'Motrin',
    ],
  ],
  [
    'Protection Affected',
    [
      'Mounjaro 2.5mg',
      'TEGRETOL tablets',
      'Armodafinil',
      'Myrin-P Forte',
      'Hypericum perforatum',
      'Magnesium Relax St. John’s Wort',
      'omeprazole-amoxicillin-rifabutin',
      'Butalbital-Acetaminophen-Caffeine',
      'Efavirenz/emtricitabine/tenofovir',
    ],
  ],
  [
    'Protection Unclear',
    [
      'Alli',
      'Smecta',
      'Movicol',
      'Xenical',
      'Activated charcoal',
      'Dulcolax',
      'Griseofulvin',
      'Lamotrigine',
      'Lamictal',
      'EllaOne',
      'Prezista',
      'Coartem',
      'Panadol + Remifemin Plus',
      'Smecta, second dose',
      'second dose of Smecta',
      'antibiotics',
    ],
  ],
])('"%s" on the pill, with what she typed', (label, lines) => {
  expect(lines.filter((line) => labelWith(line) !== label)).toEqual([]);
});

test('no name of one list is part of a name in the other', () => {
  const wrong = MEDICINES.flatMap(({ name, otherNames, isAffectBirthControlHormonal }) => {
    const label = isAffectBirthControlHormonal ? 'Protection Affected' : 'Protected';
    return [name, ...otherNames].filter((one) => labelWith(one) !== label);
  });
  expect(wrong).toEqual([]);
});

/** It is ruled out with oestrogen, and weakens nothing. */
test.each<[MethodKey, string, number, boolean]>([
  ['THE_PILL', 'Tranexamic acid', 0, true],
  ['THE_PILL', 'Ponstan and Cyklokapron 500mg', 4, true],
  ['THE_PILL', 'Tranexamic acid', 5, false],
  ['THE_PILL', 'Ponstan', 0, false],
  ['THE_PATCH', 'hemostan', 1, true],
  ['THE_RING', 'Lysteda', 1, true],
  ['MINI_PILL', 'Tranexamic acid', 0, false],
  ['IMPLANT', 'Tranexamic acid', 0, false],
  ['IUD', 'Tranexamic acid', 0, false],
])('%s with %s, %i days later: asks about blood clots: %s', (method, line, days, asks) => {
  const { status, message } = statusWith(line, method, days);
  expect(status?.label).toBe('Protected');
  expect(/ask the doctor or pharmacist.*blood clots/.test(message?.message ?? '')).toBe(asks);
});

test.each<[MethodKey, string]>([
  ['THE_RING', 'Ask about tranexamic acid'],
  ['THE_PILL', 'Take your pill at 8:00 AM'],
])('%s with tranexamic acid: the status ring says "%s"', (method, note) => {
  expect(statusWith('Transamin', method).shortMessage).toBe(note);
});

test('the search finds a brand, and offers no tranexamic acid as harmless', () => {
  const found = ['lexap', 'tranex', 'hemostan'].map(searchMedicines);
  expect(found).toMatchObject([[{ name: 'Lexapro (Escitalopram)' }], [], []]);
});

test.each([
  ['Paxlovid', 28, 'Protection Affected'],
  ['Paxlovid', 29, 'Protected'],
  ['Norvir', 29, 'Protection Affected'],
])('%s %i days ago: %s', (line, days, label) => {
  expect(statusWith(line, 'THE_PILL', days).status?.label).toBe(label);
});
