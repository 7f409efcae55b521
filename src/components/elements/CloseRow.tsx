import { CloseIcon } from './CloseIcon';
import { Row } from './Row';
import type { SpacingProps } from './useSpacingStyle';

/** A close button at the top right of a sheet, dialog or page. */
export const CloseRow = ({ onPress, ...spacing }: SpacingProps & { onPress: () => void }) => (
  <Row.R {...spacing}>
    <CloseIcon onPress={onPress} />
  </Row.R>
);
