import { StyleSheet } from 'react-native';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { useFontScale } from '#/components/elements/text/useFontScale';
import type { AnswerOption } from '#/constants/questionnaireAnswers';
import { color, spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';

type ChoicesProps = {
  /** The options, grouped by column. */
  columns: readonly (readonly AnswerOption[])[];
  chosen: readonly string[];
  /** Called with the selected values in display order. */
  onChange: (chosen: string[]) => void;
  /** Single selection. */
  isSingle?: boolean;
  /** Shown as selected and disabled. */
  current?: string;
};

const LARGE_FONT_SCALE = 1.4;

/** Selectable answers; pressing a selected one deselects it. */
export function Choices({ columns, chosen, onChange, isSingle = false, current }: ChoicesProps) {
  const gap = spacing[useIsTallScreen() ? 5 : 2];
  // Use one column at large font sizes.
  const shownColumns = useFontScale(2) > LARGE_FONT_SCALE ? [columns.flat()] : columns;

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
