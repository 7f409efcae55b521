import { Button, type ButtonProps } from './Button';

/** The button that continues a questionnaire. */
export const QuestionnaireButton = (props: Omit<ButtonProps, 'variant'>) => (
  <Button {...props} variant="primary" />
);
