import { type ComponentType, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { palette, spacing } from '#/constants/theme';
import { Card } from '../cards/Card';
import { Row } from '../layout/Row';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Label } from '../text/Label';
import { Text } from '../text/Text';
import { useFontScale } from '../text/useFontScale';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';

type Annotation = {
  label: string;
  color: string;
  borderStyle?: ViewStyle['borderStyle'];
  borderColor?: string;
};

type CalendarProps = SpacingProps &
  MonthCalendarProps & {
    headerTitle?: string;
    /** The legend of the day colours. */
    annotations?: readonly Annotation[];
    footer?: ComponentType;
    containerStyle?: StyleProp<ViewStyle>;
  };

const TWO_ROWS = 54 + spacing[2];

function Legend({ annotations }: { annotations: readonly Annotation[] }) {
  // The legend never shrinks, so that the arrows don't move between months.
  const [legendHeight, setLegendHeight] = useState(0);
  const entryWidth = useFontScale(2) > 1.3 ? '100%' : '50%';
  const minHeight = Math.max(legendHeight, annotations.length > 0 ? TWO_ROWS : 0);

  return (
    <Row
      px={2}
      onLayout={({ nativeEvent }) =>
        setLegendHeight(Math.max(legendHeight, nativeEvent.layout.height))
      }
      style={[styles.legend, annotations.length > 0 && styles.filledLegend, { minHeight }]}
    >
      {annotations.map(({ label, color, borderStyle, borderColor }) => (
        <Label
          key={label}
          variant="annotation"
          text={label}
          iconProps={{ color, ...(borderStyle && { borderStyle, borderColor, borderWidth: 2 }) }}
          mt={2}
          style={{ width: entryWidth, margin: 0 }}
        />
      ))}
    </Row>
  );
}

/** A month calendar on a card, with a title, a legend and optional content below. */
export function Calendar({
  headerTitle = 'Calendar',
  annotations = [],
  footer: Footer,
  containerStyle,
  ...props
}: CalendarProps) {
  const [spacingStyle, month] = useSpacingStyle(props);

  return (
    <Card containerStyle={[containerStyle, spacingStyle]}>
      <Text role="heading" variant="subheading" textAlign="center" mt={1} mb={2}>
        {headerTitle}
      </Text>
      <Legend annotations={annotations} />
      <MonthCalendar {...month} />
      {Footer && <Footer />}
    </Card>
  );
}

const styles = StyleSheet.create({
  legend: {
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    backgroundColor: palette.white,
    forcedColorAdjust: 'none',
  },
  filledLegend: { paddingBottom: spacing[2] },
});
