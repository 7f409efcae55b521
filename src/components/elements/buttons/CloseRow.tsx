import { Row } from '../layout/Row';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { CloseIcon } from './CloseIcon';

/** A close button at the top right of a sheet, dialog or page. */
export const CloseRow = ({ onPress, ...spacing }: SpacingProps & { onPress: () => void }) => (
  <Row.R {...spacing}>
    <CloseIcon onPress={onPress} />
  </Row.R>
);
