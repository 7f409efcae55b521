import { useDebounce } from '#/hooks/useDebounce';
import { Warning } from './Warning';

type LengthWarningProps = {
  name: string;
  text: string;
  minimum: number;
  /** For a field that takes more, so that a pasted text is not cut. */
  maximum?: number;
  delay: number;
};

/** Says that a text is too long, or too short once she has stopped typing for `delay` milliseconds. */
export function LengthWarning({ name, text, minimum, maximum, delay }: LengthWarningProps) {
  const { length } = useDebounce(text, delay);
  if (maximum && text.length > maximum) {
    return <Warning text={`${name} must be max. ${maximum} chars, and has ${text.length}`} />;
  }
  if (length === 0 || length >= minimum) return null;
  return <Warning text={`${name} must be min. ${minimum} chars`} />;
}
