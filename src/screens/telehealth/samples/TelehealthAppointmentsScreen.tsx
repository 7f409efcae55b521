import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { Greeting } from '#/components/shared/Greeting';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, spacing } from '#/constants/theme';
import { openLink } from '#/store/openLink';
import { TextWithIcon } from './TextWithIcon';

const loadedAt = dayjs();

const SAMPLE_APPOINTMENTS = [
  {
    id: 1,
    doctor: { name: 'Dr Lena Koh', category: 'Family doctor', icon: 'care-team-doctor-1' },
    startTime: loadedAt.add(20, 'minute'),
    endTime: loadedAt.add(30, 'minute'),
    meetLink: 'https://meet.nolu.example.com/1',
  },
  {
    id: 2,
    doctor: { name: 'Dr Arun Pillai', category: 'Gynaecologist', icon: 'care-team-doctor-2' },
    startTime: loadedAt.subtract(30, 'minute'),
    endTime: loadedAt.subtract(20, 'minute'),
    meetLink: 'https://meet.nolu.example.com/2',
  },
] as const;

type Appointment = (typeof SAMPLE_APPOINTMENTS)[number];

const isUpcoming = ({ startTime }: Appointment) => startTime.isAfter();

function AppointmentCard({ appointment }: { appointment: Appointment }) {
  const { doctor, startTime, endTime, meetLink } = appointment;
  return (
    <Card pa={5} mb={4} containerStyle={styles.card}>
      <Row.L>
        <Icon type="image" name={doctor.icon} size={50} mr={4} />
        <Col.X>
          <Text weight="semiBold" text={doctor.name} />
          <Text variant="small" color={color.textSecondary} text={doctor.category} />
        </Col.X>
      </Row.L>
      <TextWithIcon iconName="blank-calendar" content={startTime.format('dddd, DD MMMM YYYY')} />
      <TextWithIcon
        iconName="clock"
        content={`${startTime.format('hh : mm')} - ${endTime.format('hh : mm A')}`}
      />
      {isUpcoming(appointment) && (
        <Button
          variant="toggle"
          selected
          icon={<Icon type="image" name="video-camera" />}
          title="  Enter Waiting Room"
          onPress={() => openLink(meetLink, 'Could not open the waiting room')}
        />
      )}
    </Card>
  );
}

const cardsOf = (appointments: Appointment[]) =>
  appointments.map((one) => <AppointmentCard key={one.id} appointment={one} />);

const NoAppointments = () => (
  <Page preset="scroll" py={4}>
    <Col.C>
      <Icon type="image" name="no-appointments" size={300} />
      <Text
        variant="subtitle"
        weight="bold"
        textAlign="center"
        text="You don't have any appointments"
      />
      <Text textAlign="center" mt={2} text="All your booked appointments will appear here" />
    </Col.C>
    <Button title="Book Appointment" mt={7} />
  </Page>
);

function Appointments({ appointments }: { appointments: readonly Appointment[] }) {
  if (appointments.length === 0) return <NoAppointments />;
  return (
    <Page preset="scroll" py={4}>
      <Greeting />
      <SectionTitle mt={4}>Active Appointments</SectionTitle>
      {cardsOf(appointments.filter(isUpcoming))}
      <SectionTitle>Appointment History</SectionTitle>
      {cardsOf(appointments.filter((one) => !isUpcoming(one)))}
    </Page>
  );
}

export const TelehealthAppointmentsScreen = () => (
  <Appointments appointments={SAMPLE_APPOINTMENTS} />
);

const styles = StyleSheet.create({ card: { gap: spacing[4] } });
