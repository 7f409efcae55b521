import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Gradient } from '#/components/elements/pictures/Gradient';
import { Halo } from '#/components/elements/pictures/Halo';
import { landscapeTones } from '#/components/elements/pictures/landscape/shapes';
import { useLandscapeFoot } from '#/components/elements/pictures/useLandscapeFoot';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, color, palette, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { useAppDispatch } from '#/store';
import type { InsightSlide } from '#/store/entities/insights/insights';
import { showLogModal } from '#/store/ui';

/** The cards' tones, by group. */
const TONES = ['rose', 'warm', 'jade', 'sand'] as const;

const MARGIN = spacing[2];
const PADDING = spacing[5];

type InsightCardProps = {
  insight: InsightSlide;
  /** With its margins. */
  width: number;
};

/** One insight. The card without an id opens the log sheet on its Symptoms tab. */
export function InsightCard({ insight, width }: InsightCardProps) {
  const { id, icon, name, content, parentIndex } = insight;
  const dispatch = useAppDispatch();
  const isTall = useIsTallScreen();
  const tone = TONES[parentIndex % TONES.length];
  const { landscape, room } = useLandscapeFoot({
    tone,
    width: width - 2 * MARGIN,
    height: 190,
    below: PADDING,
  });
  const isInvitation = id === undefined;
  const heading = (
    <>
      <Halo
        // The server sends its id as null, so the key is there. Another card without an id keeps its picture.
        name={isInvitation && 'id' in insight ? 'log-more-symptom' : icon}
        size={isTall ? 80 : 56}
      />
      <Text role="heading" variant="subtitle" weight="bold" textAlign="center" text={name} />
    </>
  );

  return (
    <Card pa={0} containerStyle={styles.card}>
      <Gradient
        colors={[landscapeTones[tone ?? 'jade'].ground, palette.white]}
        locations={[0, 0.62]}
        style={[StyleSheet.absoluteFill, styles.ground]}
      >
        {landscape}
      </Gradient>
      <ScrollArea showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.sky} />
        {isInvitation ? (
          <Touchable
            onPress={() => dispatch(showLogModal({ activeTabKey: 'symptoms' }))}
            style={styles.heading}
          >
            {heading}
          </Touchable>
        ) : (
          <View style={styles.heading}>{heading}</View>
        )}
        <CenterText color={color.textSecondary} mt={4} text={content} />
        <View style={styles.foot} {...room} />
      </ScrollArea>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginHorizontal: MARGIN,
    marginTop: spacing[2],
    marginBottom: spacing[3],
    boxShadow: `0 2px 10px ${color.shadow}`,
  },
  ground: { overflow: 'hidden', borderRadius: cardRadius },
  content: { flexGrow: 1, padding: PADDING },
  /** The content stands above the middle, over the landscape. */
  sky: { flexGrow: 1 },
  foot: { flexGrow: 3 },
  heading: { alignItems: 'center', gap: spacing[4] },
});
