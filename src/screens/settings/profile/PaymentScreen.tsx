import { Button } from '#/components/elements/Button';
import { Card } from '#/components/elements/Card';
import { PaymentCard } from '#/components/shared/PaymentCard';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { ShippingRow } from '#/components/shared/ShippingRow';
import { SettingsPage } from '../SettingsPage';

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
