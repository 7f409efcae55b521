import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Strip } from '#/components/elements/lists/Strip';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { cardRadius, palette, spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { useFirstCards } from '#/platform/scheduling';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import {
  type ListedInsight,
  likeInsight,
  toToggleArgs,
} from '#/store/entities/employer/nfwInsights';
import { TitleShade } from './TitleShade';

const HEART_SIZE = 22;

type InsightCardProps = {
  insight: ListedInsight;
  style: StyleProp<ViewStyle>;
  /** Whether it has a heart. */
  showIcon?: boolean;
  onOpen?: () => void;
};

/** An insight's picture and title, which open it, and its heart. */
export function InsightCard({ insight, style, showIcon = true, onOpen }: InsightCardProps) {
  const dispatch = useAppDispatch();
  const { loading } = useRequestState(likeInsight);
  const { id, categoryId, name, image, isLiked } = insight;

  function open() {
    onOpen?.();
    navigate('SCREEN_NFW_INSIGHT_DETAILS', { insightId: id, categoryId });
  }

  return (
    <View style={style}>
      <Touchable onPress={open} style={styles.card}>
        {image ? <Image source={{ uri: image }} style={StyleSheet.absoluteFill} /> : null}
        <TitleShade style={styles.caption}>
          <Text weight={600} color={palette.white} numberOfLines={3} text={name} />
        </TitleShade>
      </Touchable>
      {showIcon && (
        <Icon
          type="image"
          name={isLiked ? 'nfw-heart' : 'outline-heart'}
          size={HEART_SIZE}
          aria-label={`${isLiked ? 'Unlike' : 'Like'} ${name}`}
          disabled={loading}
          onPress={() => dispatch(likeInsight(toToggleArgs(id, categoryId)))}
          containerStyle={styles.heart}
        />
      )}
    </View>
  );
}

const trackOpening = () => trackCustomAttributesDateTimeMoE('NFW_INSIGHTS_CLICKED');

/** A row of tall cards. */
export function InsightStrip({ insights }: { insights: ListedInsight[] }) {
  const fontScale = useFontScale(1.7);
  const shown = useFirstCards(insights, 3);
  const size = { width: 160 * fontScale, height: 200 * fontScale };
  return (
    <Strip>
      {shown.map((insight) => (
        <InsightCard key={insight.id} insight={insight} style={size} onOpen={trackOpening} />
      ))}
    </Strip>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', borderRadius: cardRadius, backgroundColor: palette.cream },
  caption: { padding: spacing[4], paddingRight: spacing[4] + HEART_SIZE + spacing[1] },
  heart: { position: 'absolute', right: spacing[4], bottom: spacing[4] },
});
