import { type Dispatch, type ReactNode, type SetStateAction, useState } from 'react';
import { StyleSheet } from 'react-native';
import { spacing } from '#/constants/theme';
import { ButtonLink } from '../buttons/ButtonLink';
import { Col } from '../layout/Col';
import { Row } from '../layout/Row';
import { BottomSheet } from '../overlays/BottomSheet';
import { Text } from '../text/Text';

type PickerSheetProps<Value> = {
  title: string;
  isOpen: boolean;
  onClose: () => void;
  /** The draft's initial value on each opening. */
  value: Value;
  onDone: (value: Value) => void;
  /** Renders the picker for the current draft. */
  children: (draft: Value, setDraft: Dispatch<SetStateAction<Value>>) => ReactNode;
};

/** A picker in a sheet; only "Done" commits the draft. */
export function PickerSheet<Value>({
  title,
  isOpen,
  onClose,
  value,
  onDone,
  children,
}: PickerSheetProps<Value>) {
  const [draft, setDraft] = useState(value);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setDraft(value);
  }

  return (
    <BottomSheet label={title} isOpen={isOpen} onClose={onClose} isDraggable={false}>
      <Row.LR px="screen">
        <Text variant="subheading" isAutoWrap>
          {title}
        </Text>
        <ButtonLink
          title="Done"
          containerStyle={styles.done}
          onPress={() => isOpen && onDone(draft)}
        />
      </Row.LR>
      <Col px="screen" style={styles.picker}>
        {children(draft, setDraft)}
      </Col>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  picker: { gap: spacing[5] },
  /** Align the text with the picker's edge; the touch target extends beyond it. */
  done: { marginRight: -spacing[2] },
});
