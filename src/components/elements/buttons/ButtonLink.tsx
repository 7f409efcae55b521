import { Button, type ButtonProps } from './Button';

/** A text-only button: "Done", "See more". */
export const ButtonLink = (props: ButtonProps) => <Button type="clear" fontSize={14} {...props} />;
