import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { color, palette, spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import { fetchProtectionStatuses } from '#/store/entities/protectionStatuses/protectionStatuses';
import { getTracksBoth } from '#/store/entities/users/auth';
import { switchTrackerView } from '#/store/tracking/refreshTracker';

const VIEWS = [
  { isOfPeriods: true, picture: 'journey-period', label: 'Show my periods' },
  { isOfPeriods: false, picture: 'journey-contraception', label: 'Show my contraception' },
] as const;

/** Switches between the period and contraception views, for users who track both. */
export function JourneySwitch({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isPeriodView = useAppSelector(getIsPeriodView);
  const tracksBoth = useAppSelector(getTracksBoth);
  const reads = [useRequestState(switchTrackerView), useRequestState(fetchProtectionStatuses)];
  const isLoading = reads.some(({ loading }) => loading);
  if (!tracksBoth) return null;

  return (
    <Col style={[styles.views, style]}>
      {VIEWS.map(({ isOfPeriods, picture, label }) => {
        const isShown = isOfPeriods === isPeriodView;
        return (
          <Touchable
            key={picture}
            aria-label={label}
            aria-pressed={isShown}
            disabled={isLoading || isShown}
            onPress={() => dispatch(switchTrackerView())}
            style={[styles.view, isShown && styles.shown, (isLoading || !isShown) && styles.other]}
          >
            <Icon type="image" name={picture} size={36} />
          </Touchable>
        );
      })}
    </Col>
  );
}

const styles = StyleSheet.create({
  views: { gap: spacing[1] },
  view: { padding: 1, borderWidth: 3, borderRadius: 100, borderColor: 'transparent' },
  shown: { borderColor: color.primaryBackground, backgroundColor: palette.white },
  other: { opacity: 0.5 },
});
