import { useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Pager } from '#/components/elements/lists/Pager';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { COMMUNITY_TOPIC_FILTER_DOCTOR_TUTORIAL } from '#/constants/tutorials';
import { useBusy } from '#/hooks/useBusy';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { MEDIA_STORAGE_URL } from '#/store/media';
import { requestOK } from '#/store/results';
import type { PromptProps } from './types';

const DOCTOR_RESPONSES_IMAGE = [1, 2].map(
  (id) => `${MEDIA_STORAGE_URL}/turtorials/doctor-responses-${id}.png`,
);

const FILTER_SAMPLES = [
  { name: 'doctor-symbol', label: 'off' },
  { name: 'green-doctor-symbol', label: 'on' },
] as const;

/** The one-time announcement of the community's filter for topics with doctor responses. */
export function TopicFilterModal({ onClose }: PromptProps) {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useBusy();
  const [hasFailed, setHasFailed] = useState(false);

  async function markDone() {
    const data = { type: COMMUNITY_TOPIC_FILTER_DOCTOR_TUTORIAL } as const;
    return requestOK(await dispatch(updateTutorialMisc({ data })), updateTutorialMisc);
  }

  async function onCloseModal() {
    if (await markDone()) onClose();
    else setHasFailed(true);
  }

  async function handleSubmit() {
    await markDone();
    onClose();
    navigate('SCREEN_COMMUNITY_MAIN');
  }

  return (
    <Overlay label="Topic Filters" isVisible onBackdropPress={() => run(onCloseModal)}>
      <CloseRow onPress={() => run(onCloseModal)} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text variant="subheading" color={color.textLighter} textAlign="center">
          ⭐New Feature Announcement⭐
        </Text>
        <Text variant="subtitle" textAlign="center" text="Topic Filters" />
        <Text textAlign="center">
          You can now choose to only show community topics that received responses from doctors.
          Simply tap the icon to toggle the filter.
        </Text>
        <Text textAlign="center">
          We'll soon release more filters to further improve your community experience. Stay tuned!
        </Text>
        <Row.C style={styles.samples}>
          {FILTER_SAMPLES.map(({ name, label }) => (
            <Row.C key={name}>
              <Text mr={2} text="Filter:" />
              <Icon type="image" name={name} size={28} aria-label={label} />
            </Row.C>
          ))}
        </Row.C>
        <Slides />
      </ScrollView>
      <Button mt={4} title="Take me there" loading={isBusy} onPress={() => run(handleSubmit)} />
      {hasFailed && <Button mt={2} type="clear" title="Close for now" onPress={onClose} />}
    </Overlay>
  );
}

function Slides() {
  const window = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const width = Math.round(Math.min(window.width * 0.7, 300));
  const height = Math.min(window.height * 0.2, 300);

  return (
    <View style={styles.slides}>
      <View style={{ width, height }}>
        <Pager
          label="Examples"
          index={current}
          onIndexChange={setCurrent}
          pages={DOCTOR_RESPONSES_IMAGE.map((uri) => (
            <Image key={uri} source={{ uri }} resizeMode="contain" style={styles.slide} />
          ))}
        />
      </View>
      <PageDots count={DOCTOR_RESPONSES_IMAGE.length} index={current} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing[3], paddingBottom: spacing[2] },
  samples: { gap: spacing[7] },
  slide: { flex: 1 },
  slides: { alignItems: 'center', gap: spacing[3] },
});
