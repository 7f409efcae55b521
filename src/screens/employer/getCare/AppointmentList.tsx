import { Fragment, useState } from 'react';
import { LayoutAnimation, StyleSheet } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { ListStatus } from '#/components/shared/ListStatus';
import { color, spacing } from '#/constants/theme';
import { useAppForeground } from '#/hooks/useAppForeground';
import type { PagedList } from '#/hooks/usePagedList';
import { isMotionReduced } from '#/platform/motion';
import type { AppointmentStatus, Hospital, NfwAppointment } from '#/records/employer';
import { appConfig } from '#/store/config';
import { openLink } from '#/store/openLink';
import { formatAs, formatLongDate, HOUR_MINUTE_12H_FORMAT } from '#/utils/dates';
import { openCancelChat } from '../chat/openChat';

const ICON_SIZE = 40;
/** A link button's own padding. */
const LINK_INSET = 8;

const openMap = ({ lat, lng }: Hospital) =>
  openLink(
    `${appConfig.mapsUrl}/maps/search/?api=1&query=${lat},${lng}`,
    'Open google maps link err:',
  );

type AppointmentCardProps = { appointment: NfwAppointment; isUpcoming: boolean };

/** One appointment, which expands to its address and what she can do about it. */
function AppointmentCard({ appointment, isUpcoming }: AppointmentCardProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const isTextLarge = useFontScale(2) > 1;
  const { categoryType, hospital, startTime } = appointment;
  const title = [categoryType?.value, hospital?.name].filter(Boolean).join(' @ ');

  function toggle() {
    if (!isMotionReduced()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsExpanded(!isExpanded);
  }

  return (
    <Col role="listitem">
      <Touchable aria-expanded={isExpanded} onPress={toggle} style={styles.summary}>
        <Icon type="image" name="clock-calendar" size={ICON_SIZE} />
        <Col.X>
          <Text
            weight={600}
            numberOfLines={isExpanded || isTextLarge ? 0 : 1}
            text={title || 'Appointment'}
          />
          <Text variant="small" weight={500} color={color.textSecondary}>
            {`${formatLongDate(startTime)} · ${formatAs(HOUR_MINUTE_12H_FORMAT, startTime)}`}
          </Text>
        </Col.X>
      </Touchable>
      {isExpanded && (
        <FadeIn style={styles.details}>
          {hospital && (
            <>
              <Text variant="small" color={color.textSecondary} style={styles.address}>
                {hospital.address}
              </Text>
              <ButtonLink
                title="Open in Google Maps"
                fontSize={12}
                onPress={() => openMap(hospital)}
              />
            </>
          )}
          {isUpcoming && (
            <ButtonLink
              title="Postpone / cancel appointment"
              fontSize={12}
              onPress={() => openCancelChat(appointment)}
            />
          )}
        </FadeIn>
      )}
    </Col>
  );
}

type AppointmentListProps = {
  status: AppointmentStatus;
  appointments: NfwAppointment[];
  list: PagedList;
};

export function AppointmentList({ status, appointments, list }: AppointmentListProps) {
  // One that was upcoming may be past by now.
  useAppForeground(list.update);
  return (
    <>
      {appointments.length > 0 && (
        <FadeIn key={status}>
          <Card role="list" aria-label={`${status} appointments`} py={1}>
            {appointments.map((appointment, index) => (
              <Fragment key={appointment.id}>
                {index > 0 && <Divider />}
                <AppointmentCard appointment={appointment} isUpcoming={status === 'upcoming'} />
              </Fragment>
            ))}
          </Card>
        </FadeIn>
      )}
      <ListStatus
        list={list}
        failedText="We couldn't load your appointments."
        isEmpty={appointments.length === 0}
        emptyText={`You have no ${status} appointments`}
      />
    </>
  );
}

const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    paddingVertical: spacing[4],
  },
  details: { alignItems: 'flex-start', marginLeft: ICON_SIZE + spacing[4] - LINK_INSET },
  address: { marginLeft: LINK_INSET },
});
