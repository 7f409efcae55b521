import { useState } from 'react';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Row } from '#/components/elements/layout/Row';
import type { ActivityIcon } from '#/records/users';
import { useAppSelector } from '#/store';
import { getHealthLogActivityIcons } from '#/store/entities/users/auth';
import { HealthLogModal, isMeasure } from './HealthLogModal';

/** The health measurements offered to period trackers. */
export const HealthLogs = ({ at }: { at: string | undefined }) => (
  <Row mt={3}>
    {useAppSelector(getHealthLogActivityIcons).map((icon) => (
      <HealthLog key={icon.value} {...icon} at={at} />
    ))}
  </Row>
);

function HealthLog({ label, value, icon, at }: ActivityIcon & { at: string | undefined }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!isMeasure(value)) return null;
  return (
    <>
      <ToggleRoundIcon
        role="button"
        label={label}
        iconProps={{ name: icon }}
        onPress={() => setIsOpen(true)}
        containerStyle={{ width: '25%' }}
      />
      <HealthLogModal type={value} at={at} isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
