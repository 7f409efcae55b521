import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';

type ViewPhotoBottomModalProps = {
  isVisible: boolean;
  onDismissModal: () => void;
  imgUrl?: string | null;
};

export const ViewPhotoBottomModal = ({
  isVisible,
  onDismissModal,
  imgUrl,
}: ViewPhotoBottomModalProps) => (
  <BottomSheet
    label="Photo"
    header={<CloseRow px="screen" onPress={onDismissModal} />}
    height="60%"
    isOpen={isVisible}
    onClose={onDismissModal}
  >
    {imgUrl ? <Photo key={imgUrl} uri={imgUrl} /> : null}
  </BottomSheet>
);

function Photo({ uri }: { uri: string }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  return (
    <Col.C.X mx="screen" mt={2}>
      {state === 'loading' && <Loading />}
      {state === 'failed' ? (
        <StatusNote text="We couldn't load the photo." onRetry={() => setState('loading')} />
      ) : (
        <Image
          alt="Uploaded photo"
          source={{ uri }}
          resizeMode="contain"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </Col.C.X>
  );
}
