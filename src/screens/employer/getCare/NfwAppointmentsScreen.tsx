import { useState } from 'react';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Col } from '#/components/elements/layout/Col';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Screen } from '#/components/elements/layout/Screen';
import { Strip } from '#/components/elements/lists/Strip';
import { Text } from '#/components/elements/text/Text';
import { ProfileButton } from '#/components/shared/HeaderButtons';
import { color, screenPadding } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { useParams } from '#/hooks/useParams';
import type { AppointmentStatus } from '#/records/employer';
import { useAppSelector } from '#/store';
import { appointmentLists, fetchNfwAppointments } from '#/store/entities/employer/nfwAppointments';
import { ToggleChip } from '../components/ToggleChip';
import { AppointmentList } from './AppointmentList';
import { useAppointmentsEnabled } from './useAppointmentsEnabled';

const APPOINTMENTS_CATEGORIES = [
  { label: 'Upcoming', value: 'upcoming' },
  { label: 'Past', value: 'past' },
  { label: 'Cancelled', value: 'cancelled' },
] as const;

export function NfwAppointmentsScreen() {
  const asked = useParams<'SCREEN_NFW_APPOINTMENTS'>()?.category;
  const [status, setStatus] = useState<AppointmentStatus>(
    APPOINTMENTS_CATEGORIES.find(({ value }) => value === asked)?.value ?? 'upcoming',
  );
  const appointments = useAppSelector(appointmentLists[status]);
  const query = { source: status, type: status };
  const list = usePagedList(fetchNfwAppointments, query, appointments, useAppointmentsEnabled());

  return (
    <Page unsafe={false} px={0}>
      <Row.LR pt={5} pb={2} pr="screen">
        <HeaderBackIcon />
        <Col.X>
          <Text
            variant="title"
            color={color.textLighter}
            maxFontSizeMultiplier={1.4}
            text="Appointments"
          />
        </Col.X>
        <ProfileButton />
      </Row.LR>
      <FadeIn style={{ paddingHorizontal: screenPadding }}>
        <Strip>
          {APPOINTMENTS_CATEGORIES.map(({ label, value }) => (
            <ToggleChip
              key={value}
              title={label}
              isSelected={value === status}
              onPress={() => setStatus(value)}
            />
          ))}
        </Strip>
      </FadeIn>
      <Screen preset="scroll" unsafe hasFooter px="screen" pt={2} pb={5}>
        <AppointmentList status={status} appointments={appointments.data} list={list} />
      </Screen>
    </Page>
  );
}
