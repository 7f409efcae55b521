import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { CATEGORY_NOTIFICATION } from '#/constants/notifications';

/** The icon and the name of a card's category. */
export function CategoryHead({ category }: { category: number }) {
  const isGeneral = category === CATEGORY_NOTIFICATION;
  return (
    <Row.L>
      {isGeneral ? (
        <Icon name="notifications" size={20} />
      ) : (
        <Icon type="antdesign" name="exclamationcircle" size={20} />
      )}
      <Text weight="semiBold" ml={2} text={isGeneral ? 'Notification' : 'Reminder'} />
    </Row.L>
  );
}
