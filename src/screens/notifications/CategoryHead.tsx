import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { CATEGORY_NOTIFICATION } from '#/constants/notifications';

/** The icon and the name of a card's category. */
export function CategoryHead({ category }: { category: number }) {
  const isGeneral = category === CATEGORY_NOTIFICATION;
  return (
    <Row.L>
      {isGeneral ? (
        <Icon name="notifications" size={20} />
      ) : (
        <Icon name="exclamation-circle" size={20} />
      )}
      <Text weight="semiBold" ml={2} text={isGeneral ? 'Notification' : 'Reminder'} />
    </Row.L>
  );
}
