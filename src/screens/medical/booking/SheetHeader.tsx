import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Subheading } from '../controls/texts';

/** The title row of the date and time sheets. */
export const SheetHeader = ({ title, onClose }: { title: string; onClose: () => void }) => (
  <Row.C px="screen" pb={4}>
    <Col.X pl={9} pr={4}>
      <Subheading text={title} />
    </Col.X>
    <CloseIcon onPress={onClose} />
  </Row.C>
);
