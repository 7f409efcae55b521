import { getShippingLine } from './getShippingLine';

test.each([
  [
    { address1: '12 Main St', address2: 'Unit 5', city: 'Town', state: 'North', postcode: '555' },
    '12 Main St. Town, North 555',
  ],
  [{ address1: '', address2: 'Unit 5', postcode: '555' }, 'Unit 5 555'],
  [{ address1: '', city: '' }, ''],
])('%j', (address, line) => expect(getShippingLine(address)).toBe(line));
