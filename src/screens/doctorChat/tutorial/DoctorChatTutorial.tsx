import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Pager } from '#/components/elements/lists/Pager';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { DOCTOR_CHAT_TUTORIAL } from '#/constants/doctorChat';
import { color, screenPadding, spacing } from '#/constants/theme';
import { MEDIA_STORAGE_URL } from '#/store/media';
import { DoctorChatTermsOfUse } from './DoctorChatTermsOfUse';

type PicturePageRecord = Exclude<(typeof DOCTOR_CHAT_TUTORIAL)[number], { type: 'TERM' }>;

const BOX_HEIGHT = 440;
const LAST_INDEX = DOCTOR_CHAT_TUTORIAL.length - 1;

const PicturePage = ({ page }: { page: PicturePageRecord }) => (
  <Col.X>
    {page.type === 'WELCOME' ? (
      <Text variant="title" textAlign="center" text={'Welcome to Nolu\nDoctor Chats'} />
    ) : (
      <Text textAlign="center" style={styles.sentence} text={page.title.trim()} />
    )}
    <Image
      source={{ uri: `${MEDIA_STORAGE_URL}/${page.thumbnail}` }}
      resizeMode="contain"
      style={styles.picture}
    />
    {'titleBottom' in page && (
      <Text textAlign="center" style={styles.sentence} text={page.titleBottom.trim()} />
    )}
    {'note' in page && (
      <Text variant="small" textAlign="center" color={color.textSecondary} text={page.note} />
    )}
  </Col.X>
);

type ArrowProps = { label: string; name: 'chevron-back' | 'chevron-forward'; onPress?: () => void };

const Arrow = ({ label, name, onPress }: ArrowProps) => (
  <View style={styles.arrow}>
    {onPress && <Icon name={name} size={24} aria-label={label} onPress={onPress} />}
  </View>
);

type TutorialPagesProps = { onLeave: () => void; onCloseModal: () => void };

function TutorialPages({ onLeave, onCloseModal }: TutorialPagesProps) {
  const [current, setCurrent] = useState(0);
  const isAtTerms = current === LAST_INDEX;

  return (
    <>
      <Pager
        label="Introduction"
        index={current}
        onIndexChange={setCurrent}
        takesFocus
        pages={DOCTOR_CHAT_TUTORIAL.map((page, index) => (
          <ScrollArea key={page.id} nestedScrollEnabled contentContainerStyle={styles.page}>
            {page.type === 'TERM' ? (
              <DoctorChatTermsOfUse
                onBack={() => setCurrent(index - 1)}
                onCloseModal={onCloseModal}
              />
            ) : (
              <PicturePage page={page} />
            )}
          </ScrollArea>
        ))}
      />
      <Row.LR px={5} pb={4}>
        <Arrow
          label="Previous page"
          name="chevron-back"
          onPress={
            isAtTerms ? undefined : () => (current > 0 ? setCurrent(current - 1) : onLeave())
          }
        />
        <PageDots count={DOCTOR_CHAT_TUTORIAL.length} index={current} />
        <Arrow
          label="Next page"
          name="chevron-forward"
          onPress={isAtTerms ? undefined : () => setCurrent(current + 1)}
        />
      </Row.LR>
    </>
  );
}

/** Introduces the doctor chat. It comes back with the tab until she has accepted the terms. */
export function DoctorChatTutorial() {
  const navigation = useNavigation();
  const screen = useWindowDimensions();
  const isFocused = useIsFocused();
  const [isDone, setIsDone] = useState(false);
  const height = BOX_HEIGHT * useFontScale(2);

  return (
    <Overlay
      label="Welcome to Nolu Doctor Chats"
      isVisible={isFocused && !isDone}
      onBack={navigation.goBack}
      overlayStyle={[styles.box, { width: screen.width - 2 * screenPadding, height }]}
    >
      <TutorialPages onLeave={navigation.goBack} onCloseModal={() => setIsDone(true)} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { padding: 0, backgroundColor: color.secondaryBackground },
  page: { flexGrow: 1, padding: spacing[6] },
  sentence: { fontSize: 17 },
  picture: { flex: 1, minHeight: 96, marginVertical: spacing[4] },
  arrow: { width: 24, height: 24 },
});
