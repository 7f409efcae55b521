import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color, palette, spacing } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { Col } from '../layout/Col';

const VIEWS = [
  { isOfPeriods: true, picture: 'journey-period', label: 'Show my periods' },
  { isOfPeriods: false, picture: 'journey-contraception', label: 'Show my contraception' },
] as const;

type ViewSwitchProps = {
  isPeriodView: boolean;
  isLoading?: boolean;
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
    {VIEWS.map(({ isOfPeriods, picture, label }) => {
      const isShown = isOfPeriods === isPeriodView;
      return (
        <Touchable
          key={picture}
          aria-label={label}
          aria-pressed={isShown}
          disabled={isLoading || isShown}
          onPress={onSwitch}
          style={[styles.view, isShown && styles.shown, (isLoading || !isShown) && styles.other]}
        >
          <Icon type="image" name={picture} size={36} />
        </Touchable>
      );
    })}
  </Col>
);

const styles = StyleSheet.create({
  views: { gap: spacing[1] },
  view: { padding: 1, borderWidth: 3, borderRadius: 100, borderColor: 'transparent' },
  shown: { borderColor: color.primaryBackground, backgroundColor: palette.white },
  other: { opacity: 0.5 },
});
