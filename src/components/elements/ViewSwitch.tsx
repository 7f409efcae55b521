/*
 * Shows a picture button for each of two views. The one that matches isPeriodView is opaque and
 * can't be pressed; the other is dimmed and calls onSwitch. The caller holds which view is shown.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { spacing } from '#/constants/theme';
import { Col } from './Col';
import { Icon } from './Icon';

const VIEWS = [
  { isOfPeriods: true, picture: 'journey-period', label: 'Show my periods' },
  { isOfPeriods: false, picture: 'journey-contraception', label: 'Show my contraception' },
] as const;

type ViewSwitchProps = {
  isPeriodView: boolean;
  /**
   * While true, both pictures are dimmed and disabled.
   */
  isLoading?: boolean;
  /**
   * It isn't told which view is wanted: only the other one's picture can be pressed, so a call
   * means to change over.
   */
  onSwitch: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Switches between the period and contraception views. */
export const ViewSwitch = ({
  isPeriodView,
  isLoading = false,
  onSwitch,
  style,
}: ViewSwitchProps) => (
  <Col style={[styles.views, style]}>
    {VIEWS.map(({ isOfPeriods, picture, label }) => (
      <Icon
        key={picture}
        type="image"
        name={picture}
        size={50}
        aria-label={label}
        disabled={isLoading || isOfPeriods === isPeriodView}
        onPress={onSwitch}
        containerStyle={(isLoading || isOfPeriods !== isPeriodView) && styles.other}
      />
    ))}
  </Col>
);

const styles = StyleSheet.create({
  views: { gap: spacing[1] },
  other: { opacity: 0.5 },
});
