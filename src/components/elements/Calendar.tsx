import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { spacing } from '#/constants/theme';
import { Card } from './Card';
import { Col } from './Col';
import { Label } from './Label';
import { MonthCalendar, type MonthCalendarProps } from './MonthCalendar';
import { Row } from './Row';
import { Text } from './Text';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';
import { ViewSwitch } from './ViewSwitch';

type Annotation = {
  label: string;
  color: string;
  borderStyle?: ViewStyle['borderStyle'];
  borderColor?: string;
};

type CalendarProps = SpacingProps &
  MonthCalendarProps & {
    headerTitle?: string;
    /** What the colours of the days mean. */
    annotations?: readonly Annotation[];
    footer?: ComponentType;
    /** False where it stands on a card already. */
    card?: boolean;
    containerStyle?: StyleProp<ViewStyle>;
    /** Two icons at the corner change between the periods and the method. */
    showSwitchCalendar?: boolean;
    onSwitchCalendar?: () => void;
    /** The periods are shown. */
    switchValue?: boolean;
    loadingSwitch?: boolean;
  };

/** A month on a card, with its title, its legend and what belongs under it. */
export function Calendar({
  headerTitle = 'Calendar',
  annotations = [],
  footer: Footer,
  card = true,
  containerStyle,
  showSwitchCalendar = false,
  onSwitchCalendar,
  switchValue = false,
  loadingSwitch = false,
  ...props
}: CalendarProps) {
  const [spacingStyle, month] = useSpacingStyle(props);
  const style = [containerStyle, spacingStyle];

  const content = (
    <>
      <Text role="heading" variant="subheading" textAlign="center" mt={1} mb={2}>
        {headerTitle}
      </Text>
      <Row px={2} style={[styles.legend, annotations.length > 0 && styles.told]}>
        {annotations.map(({ label, color, borderStyle, borderColor }) => (
          <Label
            key={label}
            variant="annotation"
            text={label}
            iconProps={{ color, ...(borderStyle && { borderStyle, borderColor, borderWidth: 1 }) }}
            mt={2}
            style={styles.annotation}
          />
        ))}
      </Row>
      <MonthCalendar {...month} />
      {Footer && <Footer />}
      {showSwitchCalendar && (
        <ViewSwitch
          isPeriodView={switchValue}
          isLoading={loadingSwitch}
          onSwitch={() => onSwitchCalendar?.()}
          style={styles.switch}
        />
      )}
    </>
  );
  return card ? <Card containerStyle={style}>{content}</Card> : <Col style={style}>{content}</Col>;
}

const styles = StyleSheet.create({
  legend: { flexWrap: 'wrap', alignContent: 'flex-start' },
  /** Two rows, however many a month needs: its days stay where they are from month to month. */
  told: { minHeight: 54, marginBottom: spacing[2] },
  annotation: { width: '50%', margin: 0 },
  switch: { position: 'absolute', right: -30, bottom: -30 },
});
