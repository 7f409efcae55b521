import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useAppSelector } from '#/store';
import { getIsBalanceKnown, getMessageCount } from '#/store/entities/doctorChats/messageBalance';

export function HeaderBalance() {
  const count = useAppSelector(getMessageCount);
  const isKnown = useAppSelector(getIsBalanceKnown);
  if (!isKnown) return null;
  return (
    <Row.C accessible role="img" aria-label={`Message balance: ${count}`} px={5}>
      <Icon type="image" name="bubble" size={15} mr={1} />
      <Text variant="small" weight={500} text={count} />
    </Row.C>
  );
}
