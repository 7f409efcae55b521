import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';

type AddPhotoBottomModalProps = {
  isVisible: boolean;
  onDismissModal: () => void;
  onPressUpload: () => void;
  onPressCamera: () => void;
};

/** Lets the user choose between the photo library and the camera. */
export function AddPhotoBottomModal({
  isVisible,
  onDismissModal,
  onPressUpload,
  onPressCamera,
}: AddPhotoBottomModalProps) {
  const choose = (open: () => void) => () => {
    if (isVisible) open();
    onDismissModal();
  };
  return (
    <BottomSheet label="Add a photo" isOpen={isVisible} onClose={onDismissModal}>
      <Row px="screen" py={2} style={styles.tiles}>
        <Tile label="Photo library" icon="upload" onPress={choose(onPressUpload)} />
        <Tile label="Camera" icon="camera" onPress={choose(onPressCamera)} />
      </Row>
    </BottomSheet>
  );
}

type TileProps = { label: string; icon: 'upload' | 'camera'; onPress: () => void };

const Tile = ({ label, icon, onPress }: TileProps) => (
  <Touchable onPress={onPress} style={styles.tile}>
    <Icon name={icon} />
    <Text variant="small" text={label} />
  </Touchable>
);

const styles = StyleSheet.create({
  tiles: { flexWrap: 'wrap', columnGap: 70, rowGap: 16 },
  tile: {
    minWidth: 100,
    minHeight: 100,
    padding: 8,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 5,
    borderColor: palette.orangeDarker,
  },
});
