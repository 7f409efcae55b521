import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Halo } from '#/components/elements/pictures/Halo';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useBookConsultation } from '#/hooks/useBookConsultation';
import { trackEvent } from '#/platform/analytics';
import { showChatDialog } from '#/platform/liveChat';
import { trackSimpleEvent } from '#/platform/marketing';
import { appConfig } from '#/store/config';
import { CarouselScreen } from '../CarouselScreen';
import { Tag } from '../Tag';
import { useChatWithDoctor } from '../useChatWithDoctor';
import { type Block, EXPLAINERS, type Explainer, GRADIENTS } from './explainers';

type ExplainerRoute = RouteProp<Record<keyof typeof EXPLAINERS, undefined>>;

/** A period explainer: a cover, its text pages, and ways to a doctor at the end. */
export function ExplainerScreen() {
  const explainer: Explainer = EXPLAINERS[useRoute<ExplainerRoute>().name];
  const [index, setIndex] = useState(0);
  const { title, tone, pages, hasCareTeamButton } = explainer;

  return (
    <CarouselScreen
      label={title}
      gradientColors={GRADIENTS[tone]}
      tone={tone}
      index={index}
      onIndexChange={setIndex}
      pages={[
        <Cover key="cover" explainer={explainer} />,
        ...pages.map((blocks, position) => (
          <View key={JSON.stringify(blocks[0])} style={styles.page}>
            {blocks.map((block) => (
              <TextBlock key={JSON.stringify(block)} block={block} />
            ))}
            {position === pages.length - 1 && <CareButtons hasCareTeam={hasCareTeamButton} />}
          </View>
        )),
      ]}
    />
  );
}

const Cover = ({ explainer: { title, subtitle, picture } }: { explainer: Explainer }) => (
  <View style={styles.cover}>
    <Icon type="image" name="nolu-logo-v2" width={92} height={20} />
    <Tag text="Insights" isPale />
    <View>
      <Text variant="title" textAlign="center" text={title} />
      {subtitle && <Text weight="semiBold" textAlign="center" mt={2} text={subtitle} />}
    </View>
    <Halo name={picture} size={50} />
    {appConfig.reviewingDoctor && (
      <>
        <Tag text="Reviewed by" isPale />
        <View style={styles.row}>
          <Icon type="image" name="insight-doctor" size={30} />
          <Text weight="semiBold" isAutoWrap text={appConfig.reviewingDoctor} />
          <Text color={color.textSecondary}>• MBBS Singapore</Text>
        </View>
      </>
    )}
  </View>
);

function TextBlock({ block }: { block: Block }) {
  if (typeof block === 'string') return <Text variant="subheading" weight={400} text={block} />;
  if ('picture' in block) {
    return <Icon type="image" name={block.picture} size={60} containerStyle={styles.picture} />;
  }
  return (
    <View style={[styles.row, styles.heading]}>
      {block.icon && <Icon type="image" name={block.icon} size={60} />}
      <Text
        variant="title"
        textAlign={block.isCentred ? 'center' : undefined}
        style={styles.title}
        text={block.heading}
      />
    </View>
  );
}

function CareButtons({ hasCareTeam }: { hasCareTeam: boolean }) {
  const chatWithDoctor = useChatWithDoctor();
  const bookConsultation = useBookConsultation();

  function book() {
    if (!bookConsultation()) return;
    trackEvent('book_consultant');
    trackSimpleEvent('User_Book A Consultant_Clicked');
  }

  return (
    <View style={styles.buttons}>
      <Button variant="primary" title="Chat with a doctor" onPress={chatWithDoctor} />
      <Button variant="primary" title="Book a consultation with a doctor" onPress={book} />
      {hasCareTeam && (
        <Button variant="primary" title="Speak to Nolu care team" onPress={showChatDialog} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing[6] },
  page: { flexGrow: 1, gap: spacing[4] },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[2] },
  heading: { marginTop: spacing[2] },
  title: { flex: 1 },
  picture: { alignSelf: 'center' },
  buttons: { marginTop: 'auto', paddingTop: spacing[2], gap: spacing[2] },
});
