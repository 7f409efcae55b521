import { useDebounce } from '#/hooks/useDebounce';
import { Warning } from './Warning';

type LengthWarningProps = { name: string; text: string; minimum: number; delay: number };

/** Says that a text is too short once she has stopped typing for `delay` milliseconds. */
export function LengthWarning({ name, text, minimum, delay }: LengthWarningProps) {
  const { length } = useDebounce(text, delay);
  if (length === 0 || length >= minimum) return null;
  return <Warning text={`${name} must be min. ${minimum} chars`} />;
}
