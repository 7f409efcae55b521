import { useState } from 'react';
import { servedIcon } from '#/components/elements/icon/IconName';
import { Row } from '#/components/elements/Row';
import { ToggleRoundIcon } from '#/components/elements/ToggleRoundIcon';
import { useAppSelector } from '#/store';
import { getHealthLogActivityIcons } from '#/store/entities/users/auth';
import type { ActivityIcon } from '#/store/entities/users/types';
import { HealthLogModal, isMeasure } from './HealthLogModal';

/** What she can measure of her health, beside her periods. */
export const HealthLogs = ({ activityAt }: { activityAt: string }) => (
  <Row>
    {useAppSelector(getHealthLogActivityIcons).map((icon) => (
      <HealthLog key={icon.value} {...icon} activityAt={activityAt} />
    ))}
  </Row>
);

function HealthLog({ label, value, icon, activityAt }: ActivityIcon & { activityAt: string }) {
  const [isOpen, setIsOpen] = useState(false);
  if (!isMeasure(value)) return null;
  return (
    <>
      <ToggleRoundIcon
        isButton
        label={label}
        iconProps={{ name: servedIcon(icon) }}
        onPress={() => setIsOpen(true)}
        containerStyle={{ width: '25%' }}
      />
      <HealthLogModal
        type={value}
        activityAt={activityAt}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
