import type { CSSProperties } from 'react';
import { color, componentPadding, fontFaces } from '#/constants/theme';
import { browserFontScale } from '#/platform/textSize';
import type { SelectListProps } from './SelectList';

/** The native <select>, for its keyboard and device support. */
export const SelectList = ({
  label,
  options,
  chosen,
  placeholder,
  disabled,
  onChoose,
}: SelectListProps) => (
  <select
    aria-label={label}
    disabled={disabled}
    value={chosen}
    onChange={(event) => onChoose(Number(event.target.value))}
    style={{ ...look, color: chosen < 0 ? color.textSecondary : color.text }}
  >
    <option value={-1} disabled hidden>
      {placeholder}
    </option>
    {options.map((option, index) => (
      <option key={option} value={index} style={{ color: color.text }}>
        {option}
      </option>
    ))}
  </select>
);

const look: CSSProperties = {
  appearance: 'none',
  width: '100%',
  minHeight: 46,
  padding: `0 40px 0 ${componentPadding}px`,
  border: 0,
  borderRadius: 10,
  background: 'transparent',
  fontFamily: fontFaces.normal,
  fontSize: 14 * browserFontScale,
  textOverflow: 'ellipsis',
};
