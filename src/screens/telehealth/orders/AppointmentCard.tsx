import { Card } from '#/components/elements/cards/Card';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color } from '#/constants/theme';
import type { Appointment } from '#/records/orders';
import { formatTimeRange } from '#/utils/dates';

/** When the appointment of an order is, how it reaches her and what to have ready. */
export const AppointmentCard = ({ appointment }: { appointment: Appointment }) => (
  <>
    <SectionTitle>Your Appointment</SectionTitle>
    <Card pa={5} mb={6}>
      <Text weight="semiBold" text={appointment.title} />
      <Text variant="subheading" mt={1} text={formatTimeRange(appointment)} />
      {appointment.notes.map((note) => (
        <Text key={note} color={color.textSecondary} mt={2} text={note} />
      ))}
    </Card>
  </>
);
