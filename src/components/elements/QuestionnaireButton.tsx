import { Button, type ButtonProps } from './Button';

/** The way on from a question. */
export const QuestionnaireButton = (props: Omit<ButtonProps, 'variant'>) => (
  <Button {...props} variant="primary" />
);
