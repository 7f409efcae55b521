import { Textarea } from '#/components/elements/fields/Textarea';
import { Col } from '#/components/elements/layout/Col';
import { spacing } from '#/constants/theme';
import type { MedicalQuestionnaireRelation } from '#/records/medical';
import { Subheading } from './texts';

export type TextPrompt = { heading?: string; placeholder?: string };

type TextAnswerProps = TextPrompt & {
  value: string;
  onChange: (text: string) => void;
  errors?: readonly string[];
  maxLength?: number;
  height?: number;
};

export const RESPONSE_PLACEHOLDER = 'Type your response here...';
export const SHORT_TEXT_HEIGHT = 64;
export const TALL_TEXT_HEIGHT = 280;

export const promptOf = (relation: MedicalQuestionnaireRelation): TextPrompt => ({
  heading: relation.questions?.default,
  placeholder: relation.elementType?.placeholder,
});

/** A free-text answer under its heading. */
export const TextAnswer = ({
  heading,
  placeholder,
  onChange,
  errors,
  height = 125,
  ...props
}: TextAnswerProps) => (
  <Col style={{ gap: spacing[4] }}>
    <Subheading text={heading} />
    <Textarea
      {...props}
      aria-label={heading ?? placeholder}
      placeholder={placeholder}
      height={height}
      errorMessage={errors?.[0]}
      renderErrorMessage={errors !== undefined}
      onChangeText={onChange}
    />
  </Col>
);
