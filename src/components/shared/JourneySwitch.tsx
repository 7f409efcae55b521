import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import { spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import { getCurrentUser } from '#/store/entities/users/auth';
import { refreshTrackerMisc } from '#/store/tracking/refreshTracker';

const VIEWS = [
  { isOfPeriods: true, picture: 'journey-period', label: 'Show my periods' },
  { isOfPeriods: false, picture: 'journey-contraception', label: 'Show my contraception' },
] as const;

/** Changes between her periods and her method, for someone who tracks both. */
export function JourneySwitch({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isPeriodView = useAppSelector(getIsPeriodView);
  const { userAnswer } = useAppSelector(getCurrentUser);
  const { loading } = useRequestState(refreshTrackerMisc);
  if (!userAnswer?.data?.hasPeriodTracker) return null;

  return (
    <Col style={[styles.views, style]}>
      {VIEWS.map(({ isOfPeriods, picture, label }) => (
        <Icon
          key={picture}
          type="image"
          name={picture}
          size={50}
          aria-label={label}
          disabled={loading || isOfPeriods === isPeriodView}
          onPress={() => dispatch(refreshTrackerMisc())}
          containerStyle={(loading || isOfPeriods !== isPeriodView) && styles.other}
        />
      ))}
    </Col>
  );
}

const styles = StyleSheet.create({
  views: { gap: spacing[1] },
  other: { opacity: 0.5 },
});
