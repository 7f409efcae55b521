import { StyleSheet, useWindowDimensions } from 'react-native';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';
import { ToggleButton } from '#/components/elements/ToggleButton';
import type { AnswerOption } from '#/constants/questionnaireAnswers';
import { color, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';

type ChoicesProps = {
  /** The answers, column by column. */
  columns: readonly (readonly AnswerOption[])[];
  chosen: readonly string[];
  /** Told what is chosen then, in the order on the page. */
  onChange: (chosen: string[]) => void;
  /** Another answer takes the place of the chosen one. */
  isSingle?: boolean;
  /** Shown as chosen, and not to be chosen again. */
  current?: string;
};

const LARGE_LETTERS = 1.4;

/** Answers to press; pressing a chosen one takes it back. */
export function Choices({ columns, chosen, onChange, isSingle = false, current }: ChoicesProps) {
  const gap = spacing[useIsTallScreen() ? 5 : 2];
  const { fontScale } = useWindowDimensions();
  // Large letters need the whole width.
  const shownColumns = fontScale > LARGE_LETTERS ? [columns.flat()] : columns;

  const toggle = (value: string) => {
    const others = isSingle ? [] : chosen.filter((other) => other !== value);
    const next = chosen.includes(value) ? others : [...others, value];
    onChange(columns.flat().flatMap((option) => (next.includes(option.value) ? option.value : [])));
  };

  return (
    <Row style={{ gap: spacing[5] }}>
      {shownColumns.map((options) => (
        <Col.X key={options[0]?.value} style={{ gap }}>
          {options.map(({ label, value, description }) => (
            <ToggleButton
              key={value}
              title={label}
              description={description}
              my={0}
              selected={value === current || chosen.includes(value)}
              disabled={value === current}
              buttonStyle={value === current && styles.current}
              onPress={() => toggle(value)}
            />
          ))}
        </Col.X>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  current: { backgroundColor: color.primaryBackground, opacity: 0.5 },
});
