import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { PaymentCard } from '../PaymentCard';
import { SettingsPage } from '../SettingsPage';
import { ShippingRow } from '../ShippingRow';

const HOLDER = 'Hana Lim';

const ADDRESS = [
  { label: 'Name', value: HOLDER },
  { label: 'Address', value: '18 Frangipani Walk' },
  { label: 'Unit Number', value: '#07-21' },
  { label: 'Postal Code', value: '560018' },
  { label: 'Delivery Instructions', value: 'Please leave it in the parcel locker', isLast: true },
];

/** Shows sample content only: it reads and sends nothing. */
export const PaymentScreen = () => (
  <SettingsPage>
    <PaymentCard name={HOLDER} number="4242424242424242" variant="green" />
    <Button type="outline" title="Add Payment Method" titleFontWeight="semiBold" my={5} />
    <SectionTitle text="Default Shipping Address" />
    <Card py={1}>
      {ADDRESS.map((row) => (
        <ShippingRow key={row.label} {...row} />
      ))}
    </Card>
  </SettingsPage>
);
