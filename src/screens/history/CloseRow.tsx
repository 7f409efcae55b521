import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { color } from '#/constants/theme';

/** The way out at the top right of a sheet. */
export const CloseRow = ({ onPress }: { onPress: () => void }) => (
  <Row.R>
    <Icon name="close" size={24} color={color.text} aria-label="Close" onPress={onPress} />
  </Row.R>
);
