import { CloseIcon } from '#/components/elements/CloseIcon';
import { Row } from '#/components/elements/Row';

/** A close button at the top right of a sheet. */
export const CloseRow = ({ onPress }: { onPress: () => void }) => (
  <Row.R>
    <CloseIcon onPress={onPress} />
  </Row.R>
);
