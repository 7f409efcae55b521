import { Button } from '#/components/elements/buttons/Button';
import { CenterText } from '#/components/elements/text/CenterText';
import { TitledDialog } from '#/components/shared/TitledDialog';

type Props = { isVisible: boolean; onClose: () => void; onSelectAnother: () => void };

export const AppointmentSorryModal = ({ isVisible, onClose, onSelectAnother }: Props) => (
  <TitledDialog title="We're sorry" isVisible={isVisible} onClose={onClose}>
    <CenterText weight="semiBold" text="This slot is no longer available" />
    <CenterText text=" Someone else has booked this slot at the same time as you. Click the button below to select another slot." />
    <Button title="Select another slot" mt={2} onPress={onSelectAnother} />
  </TitledDialog>
);
