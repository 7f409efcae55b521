import { Button } from '#/components/elements/buttons/Button';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { LogModal } from './LogModal';

type PeriodNoticeModalProps = { isOpen: boolean; onClose: () => void; onExit?: () => void };

/** Explains why it matters whether a new pack starts on the first day of a period. */
export const PeriodNoticeModal = ({ onExit, ...props }: PeriodNoticeModalProps) => (
  <LogModal label="First day of your period" picture="heavy-bleeding" {...props}>
    <CenterText>
      Hormones need a few days to work. When you start birth control for the first time, or again
      after some weeks without it, use condoms for the first 7 days.
    </CenterText>
    <CenterText>
      Did you start{' '}
      <Text style={{ textDecorationLine: 'underline' }}>on the first day of your period</Text>? Then
      you are protected at once.
    </CenterText>
    <CenterText>
      Answer yes only if you are sure. If it could be spotting or another bleeding, answer unsure.
    </CenterText>
    <Button
      title="Exit"
      variant="primary"
      onPress={() => {
        onExit?.();
        props.onClose();
      }}
    />
  </LogModal>
);
